using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tidemark.Game.Cloud;

namespace Tidemark.Game.Tests.Cloud;

/// <summary>
/// A small game server on this computer. It is as strict as a real one: sessions end, objects are their owner's alone, a delete that
/// names a missing object removes none, long requests are refused, and its clock counts whole seconds. It fails whenever a test says so.
/// </summary>
internal sealed partial class ScriptedServer : IDisposable
{
    public const string Key = "only-the-test-knows";

    private const int TickTime = 16;                        // milliseconds

    private readonly HttpListener _listener = new();
    private readonly Lock _lock = new();
    private readonly Dictionary<string, string> _users = [];
    private readonly HashSet<string> _tokens = [];
    private readonly ManualResetEventSlim _isAwake = new(true);

    public ScriptedServer()
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        }
        _listener.Prefixes.Add(Address + "/");
        _listener.Start();
        _ = Serve();
    }

    public string Address { get; }

    /// <summary>The server's calendar. Each write takes it a second.</summary>
    public DateTime Now { get; set; } = TestWorld.FirstDay;

    /// <summary>How long a user stays signed in.</summary>
    public TimeSpan SessionTime { get; set; } = TimeSpan.FromHours(1);

    /// <summary>How long a user can renew his session without his id.</summary>
    public TimeSpan RefreshTime { get; set; } = TimeSpan.FromDays(2);

    /// <summary>All objects, by user and key.</summary>
    public SortedDictionary<(string User, string Key), StoredValue> Objects { get; } = [];

    /// <summary>Every request so far, such as "PUT storage".</summary>
    public List<string> Requests { get; } = [];

    /// <summary>All tokens that were ever given out.</summary>
    public IReadOnlyCollection<string> Tokens => _tokens;

    /// <summary>How many more requests the server answers before it dies; null if it never does.</summary>
    public int? RequestsLeft { get; set; }

    /// <summary>Gives the error with which a request is refused; null to answer it.</summary>
    public Func<string, string?> Refuses { get; set; } = static _ => null;

    /// <summary>Speaks for whoever stands between the game and the server, such as a proxy or the sign-in page of a hotel. The server itself hears nothing then.</summary>
    public Func<string, (int Status, string Type, string Text)?> Intercepts { get; set; } = static _ => null;

    /// <summary>Requests that the server carries out although its answer never arrives.</summary>
    public Func<string, bool> LosesAnswer { get; set; } = static _ => false;

    /// <summary>Set after each answer, so that a test can wait for it.</summary>
    public AutoResetEvent Answered { get; } = new(false);

    public string[] Headers => [.. Objects.Keys.Select(key => key.Key).Where(key => key.EndsWith("-header", StringComparison.Ordinal))];

    /// <summary>The newest complete save.</summary>
    public string SaveText
    {
        get
        {
            lock (_lock)
            {
                var header = Objects.Where(stored => stored.Key.Key.EndsWith("-header", StringComparison.Ordinal)).MaxBy(stored => stored.Value.CreateTime);
                var (id, count) = ((string)JObject.Parse(header.Value.Value)["Id"]!, (int)JObject.Parse(header.Value.Value)["BlocksCount"]!);
                return GameSaveBlock.Join([.. Enumerable.Range(0, count).Select(index => Objects[(header.Key.User, GameSaveBlock.GetBlockStorageKey(id, index))].Value)]);
            }
        }
    }

    /// <summary>The coins in the newest save.</summary>
    public int Coins => (int?)JObject.Parse(SaveText)["_currencies"]!.FirstOrDefault() ?? 0;

    /// <summary>Tells a game where the server is.</summary>
    public void Introduce(World world) => File.WriteAllText(world.Files.PathOf(GameServerSettings.FileName), JsonConvert.SerializeObject(new { address = Address, key = Key }));

    /// <summary>Ticks while the server works. Its answers come in real time, so the ticks go no faster, or a busy computer would seem a dead server.</summary>
    public void Until(World world, Func<bool> condition)
    {
        // On a very busy computer a request may take longer than the game waits for it, and then it tries again after three minutes.
        const int Patience = 240;
        for (var start = Stopwatch.GetTimestamp(); !condition(); Answered.WaitOne(_isAwake.IsSet ? TickTime : 1))
        {
            world.Tick();
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < Patience, $"It never came. The last requests: {string.Join(", ", Requests.TakeLast(8))}");
        }
    }

    /// <summary>Lets requests wait until <see cref="Wake"/>.</summary>
    public void Sleep() => _isAwake.Reset();

    public void Wake() => _isAwake.Set();

    /// <summary>Lets the server forget all sessions, as after a restart.</summary>
    public void Restart() => _tokens.Clear();

    /// <summary>Lets the server lose all users and objects.</summary>
    public void Wipe()
    {
        Restart();
        _users.Clear();
        Objects.Clear();
    }

    public void Dispose()
    {
        Wake();
        _listener.Close();
    }

    private async Task Serve()
    {
        while (_listener.IsListening)
        {
            HttpListenerContext request;
            try
            {
                request = await _listener.GetContextAsync().ConfigureAwait(false);
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
            _ = Task.Run(() => Answer(request));
        }
    }

    private void Answer(HttpListenerContext context)
    {
        try
        {
            _isAwake.Wait();
            var path = Uri.UnescapeDataString(context.Request.Url!.AbsolutePath)["/v2/".Length..].Split('/');
            var name = $"{context.Request.HttpMethod} {string.Join('/', path.Take(path[0] == "account" ? 3 : 1))}{(path is ["storage", "delete"] ? "/delete" : "")}";
            using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
            var body = reader.ReadToEnd() is { Length: > 0 } text ? JsonConvert.DeserializeObject<JToken>(text, new JsonSerializerSettings { DateParseHandling = DateParseHandling.None })! : new JObject();
            lock (_lock)
            {
                Requests.Add(name);
                if (RequestsLeft is { } left && (RequestsLeft = left - 1) < 0)
                {
                    context.Response.Abort();
                    return;
                }
                if (Intercepts(name) is { } other)
                {
                    Write(context.Response, other.Status, other.Type, other.Text);
                    return;
                }
                var (status, answer) = Respond(name, path, context.Request, body);
                if (LosesAnswer(name))
                    context.Response.Abort();
                else
                    Write(context.Response, status, "application/json", answer.ToString(Formatting.None));
            }
        }
        catch (Exception error) when (error is HttpListenerException or ObjectDisposedException or InvalidOperationException)
        {
            // Whoever asked is gone.
        }
        finally
        {
            Answered.Set();
        }
    }

    internal sealed record StoredValue(string Collection, string Value, DateTime CreateTime);
}
