namespace Tidemark.Game;

/// <summary>Notes that the cave before the kraken is done when the hero goes through this gate.</summary>
public sealed class PrincessCaveCompleteGate : Component
{
    [Authored(IsMain = true)] private LevelReloadTrigger _trigger = null!;

    protected override void OnCreated() => _trigger.Entered += static () => GameSaveData.Current.PrincessCaveCompleted = true;
}
