using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player does on his islands, from mission to mission.
public static partial class AnalyticsHelper
{
    /// <summary>Reports what the player did on this island since its last mission. Away from the islands nothing is reported.</summary>
    /// <param name="eventType">"mission_complete" begins the next report.</param>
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
