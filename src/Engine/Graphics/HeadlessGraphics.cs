namespace Tidemark.Engine;

/// <summary>Stands in where nothing is drawn.</summary>
public sealed class HeadlessGraphics : IGraphicsDevice
{
}
