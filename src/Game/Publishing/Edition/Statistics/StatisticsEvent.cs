namespace Tidemark.Game.Edition;

/// <summary>Sends events to the publisher's statistics.</summary>
internal static class StatisticsEvent
{
    public static void Send(string id, string label)
    {
        Log.Info($"=======> CustomEvent {id} - {label}");
        if (string.IsNullOrWhiteSpace(label))
            Tessel.Current.Statistics.TJCustomEvent(id);
        else
            Tessel.Current.Statistics.TJCustomEvent(id, label);
    }

    public static void Send(string id, string key, string? value, string[]? pairs)
    {
        var values = new Dictionary<string, string?> { [key] = value };
        for (var i = 0; 2 * i + 1 < pairs?.Length; i++)
            values[pairs[2 * i]] = pairs[2 * i + 1];
        Send(id, values);
    }

    public static void Send(string id, IReadOnlyDictionary<string, string?>? values)
    {
        if (values is not { Count: > 0 })
            return;
        var sent = values.ToDictionary(pair => pair.Key, pair => pair.Value ?? "");
        var list = string.Join(",", sent.Select(pair => $"{pair.Key}:{pair.Value}"));
        if (sent.Keys.Any(string.IsNullOrWhiteSpace))
        {
            Log.Info($"=======> [Invliad] CustomEvent {id} - {list}");
            return;
        }
        Log.Info($"=======> CustomEvent {id} - {list}");
        Tessel.Current.Statistics.TJCustomEvent(id, sent);
    }
}
