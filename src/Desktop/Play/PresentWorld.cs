using Tidemark.Game;

namespace Tidemark.Desktop.Play;

/// <summary>The world that is played. When the player goes on with another save, a new one takes its place in the same window.</summary>
/// <param name="make">Makes a world without any scene. It gets the world before it, which has ended; null for the first one.</param>
internal sealed class PresentWorld(Func<World?, World> make) : IDisposable
{
    public World World { get; private set; } = make(null);

    /// <summary>Begins the new world if the player goes on with another save. Never call it within a tick, as it ends the present world.</summary>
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
