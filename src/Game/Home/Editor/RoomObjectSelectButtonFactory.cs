namespace Tidemark.Game;

public sealed class RoomObjectSelectButtonFactory : Factory<RoomObjectSelectButtonFactory, RoomObjectSelectButton>;
