namespace Tidemark.Game.Edition;

/// <summary>Loads pages of the web. A failure is logged, and the result is null.</summary>
public sealed class WebPages
{
    private const int MostBytes = 64 << 20;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    public static WebPages Current => World.Current.State<WebPages>();

    /// <summary>Sends the requests. Tests put their own here.</summary>
    public HttpMessageHandler Carrier { get; set; } = new SocketsHttpHandler();

    /// <param name="patience">How long the request may take; half a minute if not given.</param>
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

    /// <summary>The game stands still while the page loads.</summary>
    public byte[]? Load(string url) => LoadAsync(url).GetAwaiter().GetResult()?.Body;
}
