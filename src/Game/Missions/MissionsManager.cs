namespace Tidemark.Game;

/// <summary>Leads the player from one mission of an island to the next. There are none yet.</summary>
public sealed class MissionsManager : Singleton<MissionsManager>
{
    /// <summary>The hero has come to an island.</summary>
    public void LoadMissionsForCurrentLevel() { }

    /// <summary>The hero has come to a place that belongs to an island.</summary>
    public void LinkExistedMissionsToTheCurrentLevel() { }

    /// <summary>The hero leaves; the level is still there.</summary>
    public void UnlinkMissions() { }
}
