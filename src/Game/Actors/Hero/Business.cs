namespace Tidemark.Game;

/// <summary>What the hero is busy with. Of several the first holds.</summary>
public enum Business
{
    Fight,
    Pay,
    Work,
    Roam,
}
