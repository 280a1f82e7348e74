using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>The clock of something that produces, such as a mine. It goes on while the game is closed.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ResourceMineContainer
{
    private static readonly DateTime NotStarted = DateTime.SpecifyKind(DateTime.MaxValue, DateTimeKind.Utc);

    [JsonProperty] private DateTime _lastInerationTime = NotStarted;

    /// <summary>Seconds from one output to the next.</summary>
    [JsonProperty("_interval")] public float Interval { get; set; }

    /// <summary>How many pieces come with each output.</summary>
    [JsonProperty("_multiplier")] public float Multiplier { get; set; }

    /// <summary>Seconds since work on the next output began.</summary>
    public float Timer
    {
        get
        {
            var now = World.Current.Clock.UtcNow;
            // The computer's clock was set back. The wait begins anew, or it could last for years.
            if (_lastInerationTime > now && _lastInerationTime.Year < NotStarted.Year)
                _lastInerationTime = now;
            return (float)Math.Max(0, (now - _lastInerationTime).TotalSeconds);
        }
    }

    /// <summary>Sets the clock as if work on the next output had begun so many seconds ago.</summary>
    public void UpdateLastIterationTime(float secondsPassed) => _lastInerationTime = World.Current.Clock.UtcNow.AddSeconds(-Math.Max(0, secondsPassed));

    public void ResetLastIterationTime() => _lastInerationTime = NotStarted;

    /// <summary>Moves the clock past all outputs that are due, and starts it if it stood still. If the storage is full, it does neither.</summary>
    /// <returns>The amount to put into the storage. What does not fit there is lost.</returns>
    public int TakeProducedAmount(int availablePlace)
    {
        if (Interval <= 0 || Multiplier <= 0 || availablePlace <= 0)
            return 0;

        var time = Timer;
        var steps = time > Interval ? Math.Truncate(time / (double)Interval) : 0;
        UpdateLastIterationTime((float)(time - Interval * steps));
        return (int)Math.Min(int.MaxValue, Math.Truncate(Multiplier * steps));
    }

    /// <summary>Puts all that is due into the storage, as far as there is room.</summary>
    public void ProcessMineResources(ResourceStorageContainer storage, ResourceType type, string placement)
    {
        if (TakeProducedAmount(storage.GetAvailablePlace(type)) is var amount and > 0)
            storage.AddResource(type, amount, placement);
    }
}
