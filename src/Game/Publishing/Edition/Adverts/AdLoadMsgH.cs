namespace Tidemark.Game.Edition;

/// <summary>The upper place for the strip.</summary>
public sealed class AdLoadMsgH : AdPlace
{
    public override void Open() => AD.OpenLoadMsgRect(rectTrans);
}
