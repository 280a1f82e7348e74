namespace Tidemark.Game;

public enum ServiceContainerMode
{
    /// <summary>Any thread may ask and register.</summary>
    RuntimeMultiThread = 0,
}
