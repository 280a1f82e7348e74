namespace Tidemark.Engine;

/// <summary>What only a graphics device can do.</summary>
public interface IGraphicsDevice
{
}
