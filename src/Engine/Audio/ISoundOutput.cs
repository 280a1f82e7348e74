namespace Tidemark.Engine;

/// <summary>Plays voices on a device.</summary>
public interface ISoundOutput
{
}
