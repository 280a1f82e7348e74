using System.Net;
using System.Net.Http.Headers;

namespace Tidemark.Game.Edition;

/// <summary>Loads large files from the web. A download that was cut off can go on where it stopped.</summary>
public sealed class WebDownload
{
    private readonly Dictionary<string, CancellationTokenSource> _running = [];

    public static WebDownload Current => World.Current.State<WebDownload>();

    /// <param name="progress">Called with the share that has been loaded.</param>
    /// <returns>Whether the whole file is there now.</returns>
    /// <exception cref="ArgumentException">The target leads out of the data folder.</exception>
    public async System.Threading.Tasks.Task<bool> StartAsync(string address, string target, Action<float>? progress = null)
    {
        if (string.IsNullOrWhiteSpace(address) || string.IsNullOrWhiteSpace(target))
        {
            Log.Error($"ERROR: 无效的地址：{target} from {address}");
            return false;
        }
        if (_running.ContainsKey(target))
        {
            Log.Warning($"WARN: 正在下载文件：{target} from {address}");
            return false;
        }
        var file = World.Current.Files.PathOf(target);
        using var stop = _running[target] = CancellationTokenSource.CreateLinkedTokenSource(AppCancellationTokenSource.GlobalToken);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            await FetchAsync(address, file, progress, stop.Token);
            return true;
        }
        catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException or UriFormatException)
        {
            Log.Warning($"'{target}' could not be fetched from {address}: {error.Message}");
            return false;
        }
        finally
        {
            _running.Remove(target);
        }
    }

    public void Stop(string target) => _running.GetValueOrDefault(target)?.Cancel();

    private static async System.Threading.Tasks.Task FetchAsync(string address, string file, Action<float>? progress, CancellationToken token)
    {
        using var client = new HttpClient(WebPages.Current.Carrier, disposeHandler: false);
        using var request = new HttpRequestMessage(HttpMethod.Get, address);
        using var output = new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write);
        if (output.Length > 0)
            request.Headers.Range = new RangeHeaderValue(output.Length, null);
        using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, token);
        // The file is already complete.
        if (response.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable && response.Content.Headers.ContentRange?.Length == output.Length)
            return;
        response.EnsureSuccessStatusCode();
        // If the server cannot continue in the middle, the file begins anew.
        if (response.StatusCode == HttpStatusCode.PartialContent)
            output.Seek(0, SeekOrigin.End);
        else
            output.SetLength(0);
        var whole = output.Length + (response.Content.Headers.ContentLength ?? 0);
        using var input = await response.Content.ReadAsStreamAsync(token);
        var part = new byte[1 << 16];
        while (await input.ReadAsync(part, token) is var count and > 0)
        {
            await output.WriteAsync(part.AsMemory(0, count), token);
            progress?.Invoke(whole > 0 ? (float)output.Position / whole : 0);
        }
    }
}
