using Newtonsoft.Json;

namespace Tidemark.Game;

// Trees, rocks and crops that were struck: what is left of them, and when they have grown back.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<string, DateTime> _emitterToReviveTimeLeftMap = [];
    [JsonProperty] private Dictionary<string, float> _emitterHealthMap = [];

    /// <param name="longest">If more seconds than this are left, the wait is shortened to this. Otherwise it could last for years after the computer's clock was set back.</param>
    /// <param name="seconds">Seconds until the emitter has grown back; 0 or less if there is nothing to wait for.</param>
    /// <returns>Whether the emitter still has to grow back.</returns>
    public bool TryGetTimeLeftOfResourceEmitter(string id, float longest, out float seconds)
    {
        seconds = _emitterToReviveTimeLeftMap.TryGetValue(id, out var time) ? (float)(time - Now).TotalSeconds : -1;
        if (seconds > longest)
            SetEmitterReviveTime(id, Now.AddSeconds(seconds = longest));
        return seconds > 0;
    }

    /// <summary>Whether the emitter was emptied and is not whole again yet. If its time ends while the player is elsewhere, it becomes whole when he comes back.</summary>
    public bool IsEmitterGrowingBack(string id) => _emitterToReviveTimeLeftMap.ContainsKey(id);

    public void SetEmitterReviveTime(string id, DateTime time) => _emitterToReviveTimeLeftMap[id] = time.ToUniversalTime();
    public void RemoveEmitterTimingTrack(string id) => _emitterToReviveTimeLeftMap.Remove(id);

    public bool GetEmitterHealth(string id, out float health) => _emitterHealthMap.TryGetValue(id, out health);
    public void SetEmitterHealth(string id, float health) => _emitterHealthMap[id] = health;
    public void RemoveEmitterHealth(string id) => _emitterHealthMap.Remove(id);
}
