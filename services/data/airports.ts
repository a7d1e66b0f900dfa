const zones = {
  E: 'America/New_York',
  C: 'America/Chicago',
  M: 'America/Denver',
  Z: 'America/Phoenix',
  P: 'America/Los_Angeles',
  K: 'America/Anchorage',
  H: 'Pacific/Honolulu',
} as const;

// code | city code, if the city has one | city | airport | state | country | latitude | longitude | time zone
const rows = `
JFK|NYC|New York|John F. Kennedy Intl|NY|US|40.64|-73.78|E
LGA|NYC|New York|LaGuardia|NY|US|40.78|-73.87|E
EWR|NYC|Newark|Newark Liberty Intl|NJ|US|40.69|-74.17|E
BOS||Boston|Logan Intl|MA|US|42.36|-71.01|E
PHL||Philadelphia|Philadelphia Intl|PA|US|39.87|-75.24|E
PIT||Pittsburgh|Pittsburgh Intl|PA|US|40.49|-80.23|E
DCA|WAS|Washington|Ronald Reagan National|DC|US|38.85|-77.04|E
IAD|WAS|Washington|Dulles Intl|DC|US|38.94|-77.46|E
BWI|WAS|Baltimore|Baltimore/Washington Intl|MD|US|39.18|-76.67|E
ATL||Atlanta|Hartsfield-Jackson|GA|US|33.64|-84.43|E
SAV||Savannah|Savannah/Hilton Head Intl|GA|US|32.13|-81.2|E
MIA||Miami|Miami Intl|FL|US|25.79|-80.29|E
FLL||Fort Lauderdale|Hollywood Intl|FL|US|26.07|-80.15|E
PBI||West Palm Beach|Palm Beach Intl|FL|US|26.68|-80.1|E
MCO||Orlando|Orlando Intl|FL|US|28.43|-81.31|E
TPA||Tampa|Tampa Intl|FL|US|27.98|-82.53|E
JAX||Jacksonville|Jacksonville Intl|FL|US|30.49|-81.69|E
RSW||Fort Myers|Southwest Florida Intl|FL|US|26.54|-81.76|E
EYW||Key West|Key West Intl|FL|US|24.56|-81.76|E
CLT||Charlotte|Douglas Intl|NC|US|35.21|-80.94|E
RDU||Raleigh|Raleigh-Durham Intl|NC|US|35.88|-78.79|E
CHS||Charleston|Charleston Intl|SC|US|32.9|-80.04|E
RIC||Richmond|Richmond Intl|VA|US|37.51|-77.32|E
BUF||Buffalo|Niagara Intl|NY|US|42.94|-78.73|E
SYR||Syracuse|Hancock Intl|NY|US|43.11|-76.11|E
BDL||Hartford|Bradley Intl|CT|US|41.94|-72.68|E
PVD||Providence|T. F. Green|RI|US|41.72|-71.43|E
PWM||Portland|Portland Intl Jetport|ME|US|43.65|-70.31|E
BTV||Burlington|Burlington Intl|VT|US|44.47|-73.15|E
DTW||Detroit|Metropolitan Wayne County|MI|US|42.21|-83.35|E
CLE||Cleveland|Hopkins Intl|OH|US|41.41|-81.85|E
CMH||Columbus|John Glenn Intl|OH|US|40|-82.89|E
CVG||Cincinnati|Northern Kentucky Intl|OH|US|39.05|-84.66|E
IND||Indianapolis|Indianapolis Intl|IN|US|39.72|-86.29|E
SDF||Louisville|Muhammad Ali Intl|KY|US|38.17|-85.74|E
ORD|CHI|Chicago|O'Hare Intl|IL|US|41.98|-87.9|C
MDW|CHI|Chicago|Midway Intl|IL|US|41.79|-87.75|C
MKE||Milwaukee|Mitchell Intl|WI|US|42.95|-87.9|C
MSP||Minneapolis|Saint Paul Intl|MN|US|44.88|-93.22|C
STL||St. Louis|Lambert Intl|MO|US|38.75|-90.37|C
MCI||Kansas City|Kansas City Intl|MO|US|39.3|-94.71|C
OMA||Omaha|Eppley Airfield|NE|US|41.3|-95.89|C
BNA||Nashville|Nashville Intl|TN|US|36.12|-86.68|C
MEM||Memphis|Memphis Intl|TN|US|35.04|-89.98|C
MSY||New Orleans|Louis Armstrong Intl|LA|US|29.99|-90.26|C
BHM||Birmingham|Shuttlesworth Intl|AL|US|33.56|-86.75|C
OKC||Oklahoma City|Will Rogers|OK|US|35.39|-97.6|C
DFW|DFW|Dallas|Dallas/Fort Worth Intl|TX|US|32.9|-97.04|C
DAL|DFW|Dallas|Love Field|TX|US|32.85|-96.85|C
IAH|HOU|Houston|George Bush Intercontinental|TX|US|29.98|-95.34|C
HOU|HOU|Houston|William P. Hobby|TX|US|29.65|-95.28|C
AUS||Austin|Bergstrom Intl|TX|US|30.19|-97.67|C
SAT||San Antonio|San Antonio Intl|TX|US|29.53|-98.47|C
ELP||El Paso|El Paso Intl|TX|US|31.81|-106.38|M
DEN||Denver|Denver Intl|CO|US|39.86|-104.67|M
SLC||Salt Lake City|Salt Lake City Intl|UT|US|40.79|-111.98|M
ABQ||Albuquerque|Sunport|NM|US|35.04|-106.61|M
BOI||Boise|Boise Airport|ID|US|43.56|-116.22|M
PHX||Phoenix|Sky Harbor Intl|AZ|US|33.43|-112.01|Z
TUS||Tucson|Tucson Intl|AZ|US|32.12|-110.94|Z
LAS||Las Vegas|Harry Reid Intl|NV|US|36.08|-115.15|P
RNO||Reno|Reno-Tahoe Intl|NV|US|39.5|-119.77|P
LAX|LAX|Los Angeles|Los Angeles Intl|CA|US|33.94|-118.41|P
BUR|LAX|Burbank|Hollywood Burbank|CA|US|34.2|-118.36|P
SNA|LAX|Santa Ana|John Wayne|CA|US|33.68|-117.87|P
ONT|LAX|Ontario|Ontario Intl|CA|US|34.06|-117.6|P
SAN||San Diego|San Diego Intl|CA|US|32.73|-117.19|P
SFO|SFO|San Francisco|San Francisco Intl|CA|US|37.62|-122.38|P
OAK|SFO|Oakland|San Francisco Bay|CA|US|37.72|-122.22|P
SJC|SFO|San Jose|Mineta Intl|CA|US|37.36|-121.93|P
SMF||Sacramento|Sacramento Intl|CA|US|38.7|-121.59|P
PSP||Palm Springs|Palm Springs Intl|CA|US|33.83|-116.51|P
PDX||Portland|Portland Intl|OR|US|45.59|-122.6|P
SEA||Seattle|Seattle-Tacoma Intl|WA|US|47.45|-122.31|P
GEG||Spokane|Spokane Intl|WA|US|47.62|-117.53|P
ANC||Anchorage|Ted Stevens Intl|AK|US|61.17|-149.99|K
HNL||Honolulu|Daniel K. Inouye Intl|HI|US|21.32|-157.92|H
OGG||Kahului|Kahului Airport|HI|US|20.9|-156.43|H
KOA||Kona|Ellison Onizuka Intl|HI|US|19.74|-156.05|H
LIH||Lihue|Lihue Airport|HI|US|21.98|-159.34|H
SJU||San Juan|Luis Munoz Marin Intl|PR|US|18.44|-66|America/Puerto_Rico
STT||St. Thomas|Cyril E. King|VI|US|18.34|-64.97|America/Puerto_Rico
YYZ|YTO|Toronto|Pearson Intl|ON|CA|43.68|-79.63|America/Toronto
YTZ|YTO|Toronto|Billy Bishop City|ON|CA|43.63|-79.4|America/Toronto
YOW||Ottawa|Macdonald-Cartier Intl|ON|CA|45.32|-75.67|America/Toronto
YUL||Montreal|Trudeau Intl|QC|CA|45.47|-73.74|America/Toronto
YQB||Quebec City|Jean Lesage Intl|QC|CA|46.79|-71.39|America/Toronto
YHZ||Halifax|Stanfield Intl|NS|CA|44.88|-63.51|America/Halifax
YYT||St. John's|St. John's Intl|NL|CA|47.62|-52.75|America/St_Johns
YWG||Winnipeg|Richardson Intl|MB|CA|49.91|-97.24|America/Winnipeg
YXE||Saskatoon|Diefenbaker Intl|SK|CA|52.17|-106.7|America/Regina
YEG||Edmonton|Edmonton Intl|AB|CA|53.31|-113.58|America/Edmonton
YYC||Calgary|Calgary Intl|AB|CA|51.11|-114.02|America/Edmonton
YVR||Vancouver|Vancouver Intl|BC|CA|49.19|-123.18|America/Vancouver
YYJ||Victoria|Victoria Intl|BC|CA|48.65|-123.43|America/Vancouver
MEX||Mexico City|Benito Juarez Intl||MX|19.44|-99.07|America/Mexico_City
GDL||Guadalajara|Miguel Hidalgo Intl||MX|20.52|-103.31|America/Mexico_City
MTY||Monterrey|Mariano Escobedo Intl||MX|25.78|-100.11|America/Monterrey
CUN||Cancun|Cancun Intl||MX|21.04|-86.87|America/Cancun
TIJ||Tijuana|Rodriguez Intl||MX|32.54|-116.97|America/Tijuana
PVR||Puerto Vallarta|Ordaz Intl||MX|20.68|-105.25|America/Mexico_City
SJD||Los Cabos|Los Cabos Intl||MX|23.15|-109.72|America/Mazatlan
MID||Merida|Crescencio Rejon Intl||MX|20.94|-89.66|America/Merida
CZM||Cozumel|Cozumel Intl||MX|20.52|-86.93|America/Cancun
NAS||Nassau|Lynden Pindling Intl||BS|25.04|-77.47|America/Nassau
MBJ||Montego Bay|Sangster Intl||JM|18.5|-77.91|America/Jamaica
PUJ||Punta Cana|Punta Cana Intl||DO|18.57|-68.36|America/Santo_Domingo
SDQ||Santo Domingo|Las Americas Intl||DO|18.43|-69.67|America/Santo_Domingo
HAV||Havana|Jose Marti Intl||CU|22.99|-82.41|America/Havana
AUA||Oranjestad|Queen Beatrix Intl||AW|12.5|-70.02|America/Aruba
SJO||San Jose|Juan Santamaria Intl||CR|9.99|-84.21|America/Costa_Rica
PTY||Panama City|Tocumen Intl||PA|9.07|-79.38|America/Panama
BOG||Bogota|El Dorado Intl||CO|4.7|-74.15|America/Bogota
LIM||Lima|Jorge Chavez Intl||PE|-12.02|-77.11|America/Lima
SCL||Santiago|Arturo Merino Benitez Intl||CL|-33.39|-70.79|America/Santiago
EZE||Buenos Aires|Ezeiza Intl||AR|-34.82|-58.54|America/Argentina/Buenos_Aires
GRU||Sao Paulo|Guarulhos Intl||BR|-23.44|-46.47|America/Sao_Paulo
LHR|LON|London|Heathrow||GB|51.47|-0.45|Europe/London
LGW|LON|London|Gatwick||GB|51.15|-0.18|Europe/London
STN|LON|London|Stansted||GB|51.89|0.24|Europe/London
LCY|LON|London|City||GB|51.5|0.05|Europe/London
MAN||Manchester|Manchester Airport||GB|53.35|-2.28|Europe/London
BHX||Birmingham|Birmingham Airport||GB|52.45|-1.75|Europe/London
EDI||Edinburgh|Edinburgh Airport||GB|55.95|-3.36|Europe/London
GLA||Glasgow|Glasgow Airport||GB|55.87|-4.43|Europe/London
BFS||Belfast|Belfast Intl||GB|54.66|-6.22|Europe/London
DUB||Dublin|Dublin Airport||IE|53.42|-6.27|Europe/Dublin
CDG|PAR|Paris|Charles de Gaulle||FR|49.01|2.55|Europe/Paris
ORY|PAR|Paris|Orly||FR|48.73|2.36|Europe/Paris
NCE||Nice|Cote d'Azur||FR|43.66|7.22|Europe/Paris
AMS||Amsterdam|Schiphol||NL|52.31|4.76|Europe/Amsterdam
BRU||Brussels|Brussels Airport||BE|50.9|4.48|Europe/Brussels
FRA||Frankfurt|Frankfurt Airport||DE|50.03|8.57|Europe/Berlin
MUC||Munich|Franz Josef Strauss||DE|48.35|11.79|Europe/Berlin
BER||Berlin|Brandenburg||DE|52.37|13.5|Europe/Berlin
ZRH||Zurich|Zurich Airport||CH|47.46|8.55|Europe/Zurich
VIE||Vienna|Vienna Intl||AT|48.11|16.57|Europe/Vienna
MAD||Madrid|Barajas||ES|40.47|-3.56|Europe/Madrid
BCN||Barcelona|El Prat||ES|41.3|2.08|Europe/Madrid
LIS||Lisbon|Humberto Delgado||PT|38.77|-9.13|Europe/Lisbon
FCO||Rome|Fiumicino||IT|41.8|12.25|Europe/Rome
MXP||Milan|Malpensa||IT|45.63|8.72|Europe/Rome
ATH||Athens|Eleftherios Venizelos||GR|37.94|23.94|Europe/Athens
KEF||Reykjavik|Keflavik Intl||IS|63.99|-22.61|Atlantic/Reykjavik
IST||Istanbul|Istanbul Airport||TR|41.26|28.74|Europe/Istanbul
DXB||Dubai|Dubai Intl||AE|25.25|55.36|Asia/Dubai
DOH||Doha|Hamad Intl||QA|25.27|51.61|Asia/Qatar
DEL||Delhi|Indira Gandhi Intl||IN|28.56|77.1|Asia/Kolkata
BOM||Mumbai|Chhatrapati Shivaji Intl||IN|19.09|72.87|Asia/Kolkata
SIN||Singapore|Changi||SG|1.36|103.99|Asia/Singapore
BKK||Bangkok|Suvarnabhumi||TH|13.69|100.75|Asia/Bangkok
HKG||Hong Kong|Hong Kong Intl||HK|22.31|113.91|Asia/Hong_Kong
MNL||Manila|Ninoy Aquino Intl||PH|14.51|121.02|Asia/Manila
ICN||Seoul|Incheon Intl||KR|37.46|126.44|Asia/Seoul
HND|TYO|Tokyo|Haneda||JP|35.55|139.78|Asia/Tokyo
NRT|TYO|Tokyo|Narita||JP|35.77|140.39|Asia/Tokyo
SYD||Sydney|Kingsford Smith|NSW|AU|-33.95|151.18|Australia/Sydney
MEL||Melbourne|Tullamarine|VIC|AU|-37.67|144.84|Australia/Melbourne
BNE||Brisbane|Brisbane Airport|QLD|AU|-27.38|153.12|Australia/Brisbane
OOL||Gold Coast|Gold Coast Airport|QLD|AU|-28.16|153.51|Australia/Brisbane
CNS||Cairns|Cairns Airport|QLD|AU|-16.89|145.76|Australia/Brisbane
PER||Perth|Perth Airport|WA|AU|-31.94|115.97|Australia/Perth
ADL||Adelaide|Adelaide Airport|SA|AU|-34.95|138.53|Australia/Adelaide
HBA||Hobart|Hobart Airport|TAS|AU|-42.84|147.51|Australia/Hobart
CBR||Canberra|Canberra Airport|ACT|AU|-35.31|149.2|Australia/Sydney
AKL||Auckland|Auckland Airport||NZ|-37.01|174.79|Pacific/Auckland`;

export type Airport = {
  code: string;
  metro: string;
  city: string;
  name: string;
  state: string;
  country: string;
  latitude: number;
  longitude: number;
  zone: string;
};

export const airports: readonly Airport[] = rows
  .trim()
  .split('\n')
  .map((row) => {
    const [code, metro, city, name, state, country, latitude, longitude, zone] = row.split('|') as [
      string,
      string,
      string,
      string,
      string,
      string,
      string,
      string,
      string,
    ];
    return {
      code,
      metro,
      city,
      name,
      state,
      country,
      latitude: Number(latitude),
      longitude: Number(longitude),
      zone: zones[zone as keyof typeof zones] ?? zone,
    };
  });

const byCode = new Map(airports.map((airport) => [airport.code, airport]));
for (const airport of airports) {
  if (airport.metro && !byCode.has(airport.metro)) byCode.set(airport.metro, airport);
}

/**
 * Finds an airport by its code. A city code that is not also an airport's code gives the city's first airport in the
 * list.
 */
export const findAirport = (code: string): Airport | undefined => byCode.get(code.toUpperCase());

const countryNames = new Intl.DisplayNames('en-US', { type: 'region' });
export const countryName = (code: string) => countryNames.of(code) ?? code;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Miles along the great circle. */
export function distance(from: Pick<Airport, 'latitude' | 'longitude'>, to: Airport): number {
  const a =
    Math.sin(radians(to.latitude - from.latitude) / 2) ** 2 +
    Math.cos(radians(from.latitude)) *
      Math.cos(radians(to.latitude)) *
      Math.sin(radians(to.longitude - from.longitude) / 2) ** 2;
  return 2 * 3959 * Math.asin(Math.sqrt(a));
}
