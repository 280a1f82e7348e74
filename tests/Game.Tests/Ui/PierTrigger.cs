namespace Tidemark.Game.Tests;

public sealed class PierTrigger : ScreenTrigger<PierScreen>;
