using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player does on his islands.
public static partial class AnalyticsHelper
{
    /// <summary>Reports what the player did since he last completed a mission on an island.</summary>
    public static void TrackIslandEvent(string eventType)
    {
        if (GameSaveData.Instance is not { } save || !GameSettings.Instance.IsLocationIsland(save.CurrentLocation, orUnderground: false))
            return;
        var step = save.GetLocationAnalyticsStep(save.CurrentLocation);
        save.IslandStepData.Step = step;
        TrackTexts("island_step", JsonConvert.SerializeObject(save.IslandStepData, SaveFormat.CreateSettings()));
        if (eventType != "mission_complete")
            return;
        save.SetLocationAnalyticsStep(save.CurrentLocation, step + 1);
        save.ClearIslandStepData();
    }
}
