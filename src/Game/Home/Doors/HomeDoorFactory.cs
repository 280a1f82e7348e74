namespace Tidemark.Game;

public sealed class HomeDoorFactory : Factory<HomeDoorFactory, HomeDoor>;
