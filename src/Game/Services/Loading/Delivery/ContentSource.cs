namespace Tidemark.Game;

/// <summary>The delivery of this run.</summary>
public sealed class ContentSource
{
    public static ContentSource Current => World.Current.State<ContentSource>();

    public IContentDelivery Delivery { get; set; } = new LocalContentDelivery();

    /// <summary>The address of what is not on the device yet.</summary>
    public string Endpoint { get; set; } = "content";
}
