using Tidemark.Game;

namespace Tidemark.Desktop.Play;

/// <summary>The world that is played. If the player goes on with another save, a new world replaces the old one.</summary>
/// <param name="make">Makes a world without a scene. Its argument is the last world, which has ended; null at the start.</param>
internal sealed class PresentWorld(Func<World?, World> make) : IDisposable
{
    public World World { get; private set; } = make(null);

    /// <summary>Makes a new world if the player goes on with another save. Not to be called within a tick, as it ends the present world.</summary>
    public void FollowSave()
    {
        if (!GameStart.HasNewSave)
            return;
        World.Dispose();
        World = make(World);
        GameStart.BeginBehindTide();
    }

    public void Dispose() => World.Dispose();
}
