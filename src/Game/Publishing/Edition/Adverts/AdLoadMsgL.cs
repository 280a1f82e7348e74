namespace Tidemark.Game.Edition;

/// <summary>The place on the screen for the advert strip below a panel, such as the settings.</summary>
public sealed class AdLoadMsgL : AdPlace
{
    public override void Open() => AD.OpenLoadMsgRect(rectTrans);
}
