namespace Tidemark.Game;

/// <summary>Whoever goes through this gate has the cave before the kraken behind him.</summary>
public sealed class PrincessCaveCompleteGate : Component
{
    [Authored(IsMain = true)] private LevelReloadTrigger _trigger = null!;

    protected override void OnCreated() => _trigger.Entered += static () => GameSaveData.Current.PrincessCaveCompleted = true;
}
