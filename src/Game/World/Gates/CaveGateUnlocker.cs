namespace Tidemark.Game;

/// <summary>Once the hero has gone through this gate, the zone of enemies behind it stays open.</summary>
public sealed class CaveGateUnlocker : Component
{
    [Authored(Names = typeof(EntityNames))] private string _zoneId = "";
    [Authored(IsMain = true)] private LevelReloadTrigger _trigger = null!;

    /// <summary>Whether the zone was open already when the level began.</summary>
    public bool WasUnlocked { get; private set; }

    public IslandEnemySetContainer Container => GameSaveData.Current.GetIslandEnemySet(_zoneId);

    protected override void OnCreated()
    {
        WasUnlocked = Container.Unlocked;
        _trigger.Entered += () => Container.Unlocked = true;
    }
}
