namespace Tidemark.Game.Edition;

/// <summary>The upper place on the screen for the advert strip that is shown while the game loads.</summary>
public sealed class AdLoadMsgH : AdPlace
{
    public override void Open() => AD.OpenLoadMsgRect(rectTrans);
}
