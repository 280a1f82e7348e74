namespace Tidemark.Game;

/// <summary>Tells where diamonds lie, when somebody asks it to: an area around it that waits for the player.</summary>
public sealed class MessageInfoHandlerDiamond : MessageInfoHandler
{
    protected override MessageInfoData MessageInfoData => new() { DescriptionKey = "diamond_collect_tip_key" };

    /// <summary>Says the usual.</summary>
    public void ShowMessage() => ShowMessage(MessageInfoType.Base);

    protected override void OnBeginInteraction(ResourceCollector target) { }
}
