using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tidemark.Game.Cloud;

namespace Tidemark.Game.Tests.Cloud;

/// <summary>A small game server on this computer. It keeps accounts and objects, and fails whenever a test says so.</summary>
internal sealed class ScriptedServer : IDisposable
{
    public const string Key = "only-the-test-knows";

    private const int TickTime = 16;                        // milliseconds

    private readonly HttpListener _listener = new();
    private readonly Lock _lock = new();
    private readonly Dictionary<string, string> _users = [];
    private readonly HashSet<string> _tokens = [];
    private readonly Dictionary<string, (long Score, string Id)> _scores = [];
    private readonly ManualResetEventSlim _isAwake = new(true);
    private int _writes;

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

    /// <summary>The server's calendar.</summary>
    public DateTime Now { get; set; } = TestWorld.FirstDay;

    /// <summary>How long a user stays signed in.</summary>
    public TimeSpan SessionTime { get; set; } = TimeSpan.FromHours(1);

    /// <summary>All objects, by user and key.</summary>
    public SortedDictionary<(string User, string Key), StoredValue> Objects { get; } = [];

    /// <summary>Every request so far, such as "PUT storage".</summary>
    public List<string> Requests { get; } = [];

    /// <summary>All tokens that were ever given out.</summary>
    public IReadOnlyCollection<string> Tokens => _tokens;

    /// <summary>Requests that are answered before the server dies; it never does without a number.</summary>
    public int? RequestsLeft { get; set; }

    /// <summary>Says what a request is refused with; none when it is not.</summary>
    public Func<string, string?> Refuses { get; set; } = static _ => null;

    /// <summary>Raised after each answer, so that who waits need not guess.</summary>
    public AutoResetEvent Answered { get; } = new(false);

    public string[] Headers => [.. Objects.Keys.Select(key => key.Key).Where(key => key.EndsWith("-header", StringComparison.Ordinal))];

    /// <summary>Tells a game where the server is.</summary>
    public void Introduce(World world) => File.WriteAllText(world.Files.PathOf(GameServerSettings.FileName), JsonConvert.SerializeObject(new { address = Address, key = Key }));

    /// <summary>Ticks while the server works. Its answers come in real time, so the ticks go no faster, or a busy computer would seem a dead server.</summary>
    public void Until(World world, Func<bool> condition)
    {
        for (var start = Stopwatch.GetTimestamp(); !condition(); Answered.WaitOne(_isAwake.IsSet ? TickTime : 1))
        {
            world.Tick();
            Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds < 90, $"It never came. The last requests: {string.Join(", ", Requests.TakeLast(8))}");
        }
    }

    /// <summary>Lets requests wait until <see cref="Wake"/>.</summary>
    public void Sleep() => _isAwake.Reset();

    public void Wake() => _isAwake.Set();

    /// <summary>The server does not know anybody's session any more.</summary>
    public void Restart() => _tokens.Clear();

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
                var user = UserOf(context.Request.Headers["Authorization"] ?? "");
                var refusal = Refuses(name) ?? (user is null && !IsOpen(name) ? "Auth token invalid" : null);
                Write(context.Response, refusal is null ? 200 : 401, refusal is null ? Do(name, path, context.Request.QueryString, body, user ?? "") : new JObject { ["message"] = refusal, ["code"] = 16 });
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

    private static bool IsOpen(string name) => name.StartsWith("POST account/authenticate", StringComparison.Ordinal) || name.StartsWith("POST account/session", StringComparison.Ordinal);

    private JObject Do(string name, string[] path, System.Collections.Specialized.NameValueCollection query, JToken body, string user)
    {
        switch (name)
        {
            case "POST account/authenticate/custom" or "POST account/authenticate/device":
                var id = (string)body["id"]!;
                if (!_users.TryGetValue(id, out var known))
                {
                    if (query["create"] == "false")
                        return [];
                    _users.Add(id, known = Guid.NewGuid().ToString());
                }
                return CreateSession(known);
            case "POST account/session/refresh":
                return CreateSession(ReadUser((string)body["token"]!));
            case "GET account":
                return new JObject { ["user"] = new JObject { ["id"] = user, ["username"] = "ada" } };
            case "POST storage":
                return Show(body["object_ids"]!.Select(wanted => (user, (string)wanted["key"]!)).Where(Objects.ContainsKey).Reverse());
            case "PUT storage":
                foreach (var written in body["objects"]!)
                    Objects[(user, (string)written["key"]!)] = new StoredValue((string)written["collection"]!, (string)written["value"]!, Now.AddMilliseconds(++_writes));
                return new JObject { ["acks"] = new JArray(body["objects"]!.Select(written => new JObject { ["key"] = written["key"], ["collection"] = written["collection"] })) };
            case "PUT storage/delete":
                foreach (var removed in body["object_ids"]!)
                    Objects.Remove((user, (string)removed["key"]!));
                return [];
            case "GET storage":
                var (start, limit) = (int.TryParse(query["cursor"], out var at) ? at : 0, int.Parse(query["limit"]!));
                var all = Objects.Keys.Where(key => key.User == user).ToList();
                var page = Show(all.Skip(start).Take(limit));
                page["cursor"] = start + limit < all.Count ? $"{start + limit}" : "";
                return page;
            case "POST leaderboard":
                _scores[user] = ((long)body["score"]!, path[1]);
                return [];
            case "GET leaderboard":
                return new JObject { ["records"] = new JArray(_scores.OrderByDescending(score => score.Value.Score)
                    .Select((score, place) => new JObject { ["owner_id"] = score.Key, ["score"] = $"{score.Value.Score}", ["rank"] = $"{place + 1}" })) };
            default:
                return [];
        }
    }

    private JObject Show(IEnumerable<(string User, string Key)> keys) => new()
    {
        ["objects"] = new JArray(keys.Select(key => new JObject
        {
            ["collection"] = Objects[key].Collection, ["key"] = key.Key, ["user_id"] = key.User, ["value"] = Objects[key].Value, ["create_time"] = $"{Objects[key].CreateTime:yyyy-MM-ddTHH:mm:ss.fff}Z",
        })),
    };

    private JObject CreateSession(string user)
    {
        var (token, refresh) = (CreateToken(user, SessionTime), CreateToken(user, TimeSpan.FromDays(2)));
        return new JObject { ["token"] = token, ["refresh_token"] = refresh };
    }

    private string CreateToken(string user, TimeSpan time)
    {
        var claims = new JObject { ["uid"] = user, ["usn"] = "ada", ["tid"] = Guid.NewGuid().ToString(), ["exp"] = new DateTimeOffset(Now + time, TimeSpan.Zero).ToUnixTimeSeconds() };
        var token = $"e30.{Convert.ToBase64String(Encoding.UTF8.GetBytes(claims.ToString(Formatting.None))).TrimEnd('=').Replace('+', '-').Replace('/', '_')}.c2ln";
        _tokens.Add(token);
        return token;
    }

    private string? UserOf(string authorization) => authorization.StartsWith("Bearer ", StringComparison.Ordinal) && _tokens.Contains(authorization[7..]) ? ReadUser(authorization[7..]) : null;

    private static string ReadUser(string token)
    {
        var claims = token.Split('.')[1].Replace('-', '+').Replace('_', '/');
        return (string)JObject.Parse(Encoding.UTF8.GetString(Convert.FromBase64String(claims.PadRight((claims.Length + 3) / 4 * 4, '='))))["uid"]!;
    }

    private static void Write(HttpListenerResponse response, int status, JObject answer)
    {
        var content = Encoding.UTF8.GetBytes(answer.ToString(Formatting.None));
        (response.StatusCode, response.ContentType, response.ContentLength64) = (status, "application/json", content.Length);
        response.OutputStream.Write(content);
        response.Close();
    }

    internal sealed record StoredValue(string Collection, string Value, DateTime CreateTime);
}
