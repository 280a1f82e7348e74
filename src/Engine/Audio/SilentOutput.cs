namespace Tidemark.Engine;

/// <summary>Stands in where there is no device.</summary>
public sealed class SilentOutput : ISoundOutput
{
}
