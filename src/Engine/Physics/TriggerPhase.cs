namespace Tidemark.Engine;

public enum TriggerPhase
{
    Enter,
    Stay,
    Exit,
}
