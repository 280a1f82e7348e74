namespace Tidemark.Game;

public enum ServiceContainerMode
{
    /// <summary>The container may be used from any thread.</summary>
    RuntimeMultiThread = 0,
}
