import { bindOperations } from '../../search/form/BaseWidget';
import { type ProductProps, type ProductState, ProductWidget } from './ProductWidget';
import { type RoomRules, RoomsDialog } from './RoomsDialog';
import {
  type Age,
  addRoom,
  ageWanted,
  changeRooms,
  type HotelRoom,
  newRoom,
  type RoomChange,
  removeRoom,
} from './rooms';

export type RoomsState = ProductState & { rooms: HotelRoom[]; showRooms: boolean };

/** A search form that also asks who sleeps in which room. */
export abstract class RoomsWidget<
  Props extends ProductProps = ProductProps,
  State extends RoomsState = RoomsState,
> extends ProductWidget<Props, State> {
  constructor(props: Props) {
    super(props);
    this.state = { ...this.state, rooms: [this.newRoom()], showRooms: false };
    bindOperations<RoomsWidget<Props, State>>(this, [
      'showRoomSelector',
      'hideRoomSelector',
      'updateRooms',
      'addRoom',
      'removeRoom',
      'clearAll',
    ]);
  }

  override update(changes: Partial<RoomsState>, done?: () => void): void {
    super.update(changes, done);
  }

  protected newRoom(): HotelRoom {
    return newRoom();
  }

  /** What stands for the age of a child that is added. */
  protected newAge(child: number): Age {
    return ageWanted(child);
  }

  showRoomSelector(): void {
    this.update({ showRooms: true });
  }

  hideRoomSelector(): void {
    this.update({ showRooms: false });
  }

  override onRequestClose(): void {
    super.onRequestClose();
    this.hideRoomSelector();
  }

  updateRooms(index: number, kind: RoomChange, value: Age, childIndex?: number): void {
    this.update({
      rooms: changeRooms(this.state.rooms, index, kind, value, (child) => this.newAge(child), childIndex),
    });
  }

  addRoom(): void {
    this.update({ rooms: addRoom(this.state.rooms, this.newRoom()) });
  }

  removeRoom(index: number): void {
    this.update({ rooms: removeRoom(this.state.rooms, index) });
  }

  clearAll(): void {
    this.update({ rooms: [this.newRoom()] });
  }

  protected roomsPage(
    title: string | undefined,
    rules: RoomRules,
    more?: Pick<Parameters<typeof RoomsDialog>[0], 'clearAll' | 'cabin'>,
  ) {
    if (!this.state.showRooms) return undefined;
    const body = <RoomsDialog title={title} rooms={this.state.rooms} rules={rules} on={this} {...more} />;
    return { title, page: 'rooms', body };
  }
}
