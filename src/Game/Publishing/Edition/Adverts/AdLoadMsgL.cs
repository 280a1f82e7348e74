namespace Tidemark.Game.Edition;

/// <summary>The lower place for the strip.</summary>
public sealed class AdLoadMsgL : AdPlace
{
    public override void Open() => AD.OpenLoadMsgRect(rectTrans);
}
