using System.Collections.Specialized;
using System.Net;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tidemark.Game.Tests.Cloud;

// What the server answers to each request.
internal sealed partial class ScriptedServer
{
    private const int LongestRequest = 256 << 10;           // bytes
    private const string InvalidToken = "Auth token invalid";

    private readonly Dictionary<string, (long Score, string Id)> _scores = [];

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

    private JObject Do(string name, string[] path, NameValueCollection query, JToken body, string user)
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

    /// <summary>The user to whom a token belongs; null if the token has expired or the server does not know it.</summary>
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

    private sealed class Refusal(int status, int code, string message) : Exception(message)
    {
        public int Status => status;
        public int Code => code;
    }
}
