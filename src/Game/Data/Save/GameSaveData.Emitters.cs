using Newtonsoft.Json;

namespace Tidemark.Game;

// Trees, rocks and crops that were worked on, by the ids of their objects.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<string, DateTime> _emitterToReviveTimeLeftMap = [];
    [JsonProperty] private Dictionary<string, float> _emitterHealthMap = [];

    /// <param name="id">The emitter.</param>
    /// <param name="longest">Seconds that it can take at most. More are left only after the clock was set back, and then it begins anew.</param>
    /// <param name="seconds">Until it is back; -1 when it does not wait.</param>
    /// <returns>Whether it still has to wait.</returns>
    public bool TryGetTimeLeftOfResourceEmitter(string id, float longest, out float seconds)
    {
        seconds = _emitterToReviveTimeLeftMap.TryGetValue(id, out var time) ? (float)(time - Now).TotalSeconds : -1;
        if (seconds > longest)
            SetEmitterReviveTime(id, Now.AddSeconds(seconds = longest));
        return seconds > 0;
    }

    /// <summary>Whether it was emptied and has not been seen back since, though its time may be over.</summary>
    public bool IsEmitterGrowingBack(string id) => _emitterToReviveTimeLeftMap.ContainsKey(id);

    public void SetEmitterReviveTime(string id, DateTime time) => _emitterToReviveTimeLeftMap[id] = time.ToUniversalTime();
    public void RemoveEmitterTimingTrack(string id) => _emitterToReviveTimeLeftMap.Remove(id);

    public bool GetEmitterHealth(string id, out float health) => _emitterHealthMap.TryGetValue(id, out health);
    public void SetEmitterHealth(string id, float health) => _emitterHealthMap[id] = health;
    public void RemoveEmitterHealth(string id) => _emitterHealthMap.Remove(id);
}
