using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player does on his islands, from mission to mission.
public static partial class AnalyticsHelper
{
    /// <summary>Reports what the player did since he last completed a mission on an island. Does nothing while he is in a cave, at home or below the ground.</summary>
    /// <param name="eventType">After "mission_complete" the report begins anew from nothing.</param>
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
