namespace Tidemark.Game;

/// <summary>Whoever goes through this gate frees a zone. The first time costs no rest.</summary>
public sealed class CaveGateUnlocker : Component
{
    [Authored(Names = typeof(EntityNames))] private string _zoneId = "";
    [Authored(IsMain = true)] private LevelReloadTrigger _trigger = null!;

    /// <summary>The zone was free already when the level began.</summary>
    public bool WasUnlocked { get; private set; }

    public IslandEnemySetContainer Container => GameSaveData.Current.GetIslandEnemySet(_zoneId);

    protected override void OnCreated()
    {
        WasUnlocked = Container.Unlocked;
        _trigger.Entered += () => Container.Unlocked = true;
    }
}
