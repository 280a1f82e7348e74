namespace Tidemark.Game;

/// <summary>What the hero is busy with. If he does several things at once, the first of them in this list counts.</summary>
public enum Business
{
    Fight,
    Pay,
    Work,
    Roam,
}
