namespace Tidemark.Game;

public enum FogMode
{
    DoNotChange = 0,
    Enabled = 1,
    Disabled = 2,
}
