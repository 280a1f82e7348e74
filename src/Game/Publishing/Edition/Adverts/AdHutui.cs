namespace Tidemark.Game.Edition;

/// <summary>The place for another game of the publisher.</summary>
public sealed class AdHutui : AdPlace
{
    public override void Open() => AD.OpenHutuiRect(rectTrans);
}
