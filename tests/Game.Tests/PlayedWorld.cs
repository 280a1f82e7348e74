namespace Tidemark.Game.Tests;

/// <summary>What a test can do wherever it plays: in the whole game (<see cref="PlayedLevel"/>) or in a small scene of its own.</summary>
internal abstract class PlayedWorld : IDisposable
{
    public World World { get; protected set; } = null!;
    public GameSaveData Save => GameSaveData.Current;

    public void Run(float seconds) => World.Run(seconds);

    /// <summary>Holds a key for some seconds.</summary>
    public void Walk(Key key, float seconds)
    {
        World.Input.Hold(key);
        World.Run(seconds);
        World.Input.Release(key);
        World.Tick();
    }

    public virtual void Dispose() => World.Dispose();
}
