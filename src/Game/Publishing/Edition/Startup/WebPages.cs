namespace Tidemark.Game.Edition;

/// <summary>Fetches pages of the web. A failure is logged and gives none.</summary>
public sealed class WebPages
{
    private const int MostBytes = 64 << 20;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    public static WebPages Current => World.Current.State<WebPages>();

    /// <summary>What carries the requests; tests put their own here.</summary>
    public HttpMessageHandler Carrier { get; set; } = new SocketsHttpHandler();

    /// <summary>Ends with the page, or with none.</summary>
    public async System.Threading.Tasks.Task<byte[]?> LoadAsync(string url)
    {
        try
        {
            using var client = new HttpClient(Carrier, disposeHandler: false) { Timeout = Patience, MaxResponseContentBufferSize = MostBytes };
            return await client.GetByteArrayAsync(url).ConfigureAwait(false);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or InvalidOperationException or UriFormatException or NotSupportedException)
        {
            Log.Warning($"request failed from url : {url} {error.Message}");
            return null;
        }
    }

    /// <summary>Waits until the page is there.</summary>
    public byte[]? Load(string url) => LoadAsync(url).GetAwaiter().GetResult();
}
