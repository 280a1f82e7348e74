namespace Tidemark.Game;

public sealed class TimerIconFactory : TypedFactory<TimerIconFactory, TimerIcon, TimerIconType>;
