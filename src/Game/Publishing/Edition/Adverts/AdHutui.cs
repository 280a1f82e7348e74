namespace Tidemark.Game.Edition;

/// <summary>The place on the screen where another game of the publisher is advertised.</summary>
public sealed class AdHutui : AdPlace
{
    public override void Open() => AD.OpenHutuiRect(rectTrans);
}
