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
    /// <param name="patience">How long it may take; half a minute if not given.</param>
    public async System.Threading.Tasks.Task<WebPage?> LoadAsync(string url, TimeSpan? patience = null)
    {
        try
        {
            using var client = new HttpClient(Carrier, disposeHandler: false) { Timeout = patience ?? Patience, MaxResponseContentBufferSize = MostBytes };
            using var answer = await client.GetAsync(url).ConfigureAwait(false);
            var body = await answer.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync().ConfigureAwait(false);
            return new WebPage(url, body, answer.Headers.Date);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or InvalidOperationException or UriFormatException or NotSupportedException)
        {
            Log.Warning($"request failed from url : {url} {error.Message}");
            return null;
        }
    }

    /// <summary>Waits until the page is there.</summary>
    public byte[]? Load(string url) => LoadAsync(url).GetAwaiter().GetResult()?.Body;
}
