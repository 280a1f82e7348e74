namespace Tidemark.Game;

/// <summary>Knows from where this run of the game gets its content.</summary>
public sealed class ContentSource
{
    public static ContentSource Current => World.Current.State<ContentSource>();

    public IContentDelivery Delivery { get; set; } = new LocalContentDelivery();

    /// <summary>The web address of content that is not on the device.</summary>
    public string Endpoint { get; set; } = "content";
}
