namespace Tidemark.Game;

public sealed class TimerButtonFactory : TypedFactory<TimerButtonFactory, TimerButton, TimerIconType>;
