namespace Tidemark.Game;

/// <summary>The rooms of the hero's home. It exists only there.</summary>
public sealed class HomeRoomSet : Singleton<HomeRoomSet>
{
    [Authored] private Transform _homeExitPose = null!;

    /// <summary>Before the door that leads back to the island.</summary>
    public Transform HomeExitPose => _homeExitPose;

    /// <summary>Where the hero went last; none before he has entered any.</summary>
    public HomeRoom? CurrentRoom { get; internal set; }
}
