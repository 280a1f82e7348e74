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
internal sealed class ScriptedServer : IDisposable
{
    public const string Key = "only-the-test-knows";

    private const int TickTime = 16;                        // milliseconds
    private const int LongestRequest = 256 << 10;           // bytes
    private const string InvalidToken = "Auth token invalid";

    private readonly HttpListener _listener = new();
    private readonly Lock _lock = new();
    private readonly Dictionary<string, string> _users = [];
    private readonly HashSet<string> _tokens = [];
    private readonly Dictionary<string, (long Score, string Id)> _scores = [];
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

    /// <summary>How long he can be signed in again without his id.</summary>
    public TimeSpan RefreshTime { get; set; } = TimeSpan.FromDays(2);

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

    /// <summary>Speaks for whoever stands between the game and the server, such as a proxy or the sign-in page of a hotel. The server itself hears nothing then.</summary>
    public Func<string, (int Status, string Type, string Text)?> Intercepts { get; set; } = static _ => null;

    /// <summary>Requests that the server carries out although its answer never arrives.</summary>
    public Func<string, bool> LosesAnswer { get; set; } = static _ => false;

    /// <summary>Raised after each answer, so that who waits need not guess.</summary>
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

    /// <summary>Those of the newest save.</summary>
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

    /// <summary>The server does not know anybody's session any more.</summary>
    public void Restart() => _tokens.Clear();

    /// <summary>All that it had is lost.</summary>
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

    private static bool IsOpen(string name) => name.StartsWith("POST account/authenticate", StringComparison.Ordinal) || name.StartsWith("POST account/session", StringComparison.Ordinal);

    private (int Status, JObject Answer) Respond(string name, string[] path, HttpListenerRequest request, JToken body)
    {
        try
        {
            if (Refuses(name) is { } refusal)
                throw new Refusal(401, 16, refusal);
            if (request.ContentLength64 > LongestRequest)
                throw new Refusal(400, 3, "http: request body too large");
            var user = UserOf(request.Headers["Authorization"] ?? "");
            return user is null && !IsOpen(name) ? throw new Refusal(401, 16, InvalidToken) : (200, Do(name, path, request.QueryString, body, user ?? ""));
        }
        catch (Refusal no)
        {
            return (no.Status, new JObject { ["code"] = no.Code, ["message"] = no.Message, ["details"] = new JArray() });
        }
    }

    private JObject Do(string name, string[] path, System.Collections.Specialized.NameValueCollection query, JToken body, string user)
    {
        switch (name)
        {
            case "POST account/authenticate/custom" or "POST account/authenticate/device":
                var id = (string)body["id"]!;
                if (!_users.TryGetValue(id, out var known))
                {
                    if (query["create"] == "false")
                        throw new Refusal(404, 5, "User account not found.");
                    _users.Add(id, known = Guid.NewGuid().ToString());
                }
                return CreateSession(known);
            case "POST account/session/refresh":
                return CreateSession(ReadUser((string)body["token"]!) ?? throw new Refusal(401, 16, "Refresh token invalid or expired."));
            case "POST session":
                _tokens.Remove((string)body["token"]!);
                _tokens.Remove((string)body["refresh_token"]!);
                return [];
            case "GET account":
                return new JObject { ["user"] = new JObject { ["id"] = user, ["username"] = "ada" } };
            case "POST storage":
                return Show(body["object_ids"]!.Select(wanted => ((string)wanted["user_id"]!, (string)wanted["key"]!)).Where(key => key.Item1 == user && Objects.ContainsKey(key)).Reverse());
            case "PUT storage":
                foreach (var written in body["objects"]!)
                {
                    if (!((string)written["value"]!).TrimStart().StartsWith('{'))
                        throw new Refusal(400, 3, "Value must be a JSON object.");
                    Assert.Equal((1, 1), ((int)written["permission_read"]!, (int)written["permission_write"]!));
                    Objects[(user, (string)written["key"]!)] = new StoredValue((string)written["collection"]!, (string)written["value"]!, Now);
                }
                Now = Now.AddSeconds(1);
                return new JObject { ["acks"] = new JArray(body["objects"]!.Select(written => new JObject { ["key"] = written["key"], ["collection"] = written["collection"] })) };
            case "PUT storage/delete":
                var removed = body["object_ids"]!.Select(id => (user, (string)id["key"]!)).ToArray();
                if (!removed.All(Objects.ContainsKey))
                    throw new Refusal(400, 3, "Storage delete rejected - not found, version check failed, or permission denied.");
                Array.ForEach(removed, key => Objects.Remove(key));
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
            ["collection"] = Objects[key].Collection, ["key"] = key.Key, ["user_id"] = key.User, ["value"] = Objects[key].Value, ["create_time"] = $"{Objects[key].CreateTime:yyyy-MM-ddTHH:mm:ss}Z",
        })),
    };

    private JObject CreateSession(string user)
    {
        var (token, refresh) = (CreateToken(user, SessionTime), CreateToken(user, RefreshTime));
        return new JObject { ["token"] = token, ["refresh_token"] = refresh };
    }

    private string CreateToken(string user, TimeSpan time)
    {
        var claims = new JObject { ["uid"] = user, ["usn"] = "ada", ["tid"] = Guid.NewGuid().ToString(), ["exp"] = new DateTimeOffset(Now + time, TimeSpan.Zero).ToUnixTimeSeconds() };
        var token = $"e30.{Convert.ToBase64String(Encoding.UTF8.GetBytes(claims.ToString(Formatting.None))).TrimEnd('=').Replace('+', '-').Replace('/', '_')}.c2ln";
        _tokens.Add(token);
        return token;
    }

    private string? UserOf(string authorization) => authorization.StartsWith("Bearer ", StringComparison.Ordinal) ? ReadUser(authorization[7..]) : null;

    /// <summary>None when the token's time is over, or the server does not know it.</summary>
    private string? ReadUser(string token)
    {
        if (!_tokens.Contains(token))
            return null;
        var text = token.Split('.')[1].Replace('-', '+').Replace('_', '/');
        var claims = JObject.Parse(Encoding.UTF8.GetString(Convert.FromBase64String(text.PadRight((text.Length + 3) / 4 * 4, '='))));
        return (long)claims["exp"]! > new DateTimeOffset(Now, TimeSpan.Zero).ToUnixTimeSeconds() ? (string)claims["uid"]! : null;
    }

    private static void Write(HttpListenerResponse response, int status, string type, string answer)
    {
        var content = Encoding.UTF8.GetBytes(answer);
        (response.StatusCode, response.ContentType, response.ContentLength64) = (status, type, content.Length);
        response.OutputStream.Write(content);
        response.Close();
    }

    internal sealed record StoredValue(string Collection, string Value, DateTime CreateTime);

    private sealed class Refusal(int status, int code, string message) : Exception(message)
    {
        public int Status => status;
        public int Code => code;
    }
}
