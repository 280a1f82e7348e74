namespace Tidemark.Game.Edition;

/// <summary>The place on the screen for the advert strip above a panel, such as the settings.</summary>
public sealed class AdLoadMsgH : AdPlace
{
    public override void Open() => AD.OpenLoadMsgRect(rectTrans);
}
