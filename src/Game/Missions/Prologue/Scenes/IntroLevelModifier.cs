namespace Tidemark.Game;

/// <summary>Shortens the prologue where the settings want that: the gate leads straight to the pier.</summary>
public sealed class IntroLevelModifier : Component
{
    private const string Pier = "Intro_4_IslandPier";

    [Authored(IsMain = true)] private CaveGate _gate = null!;

    protected override void OnCreated()
    {
        if (GameSettings.Instance.IntroSkipDungeon)
            _gate.SetTargetLevel(Pier);
    }
}
