namespace Tidemark.Game;

// What the save tells the statistics, the developers' log and the cloud.
public partial class GameSurroundings
{
    /// <summary>Notes something in the developers' log of the game.</summary>
    public virtual void LogEvent(GameEventType type, string id) => GameEventLog.Log(type, id);

    public virtual void LevelUp(int levelNumber) => AnalyticsHelper.LevelUp(levelNumber);
    public virtual void PrincessWasSaved() => AnalyticsHelper.PrincessWasSaved();
    public virtual void PortalStoneWasFound(ResourceType stone) => AnalyticsHelper.PortalStoneWasFount(stone);
    public virtual void TrackItem(string name) => AnalyticsHelper.TrackItem(name);
    public virtual void TrackEnemyKill(AIEnemyType type) => AnalyticsHelper.TrackEnemyKill(type);
    public virtual void TrackExtraLevelStarted(string location) => AnalyticsHelper.TrackExtraLevelStarted(location);
    public virtual void TrackExtraLevelCompleted(string location) => AnalyticsHelper.TrackExtraLevelCompleted(location);
    public virtual void ConstructionUpgrade(UpgradeType type, int level) => AnalyticsHelper.ConstructionUpgrade(type, level);
    public virtual void SkillUpgrade(UpgradeType type, int level) => AnalyticsHelper.SkillUpgrade(type, level);
    public virtual void TrackIslandEvent(string type) => AnalyticsHelper.TrackIslandEvent(type);

    /// <param name="step">"tutorial_quests" or "island_complete".</param>
    /// <param name="name">The mission or island.</param>
    public virtual void TrackTutorialStep(string step, string name) => Zephkit.Current.Analytics.TrackTutorialStep(step, name);

    public virtual void SaveFailed(Exception error) => Zephkit.Current.Analytics.TrackEvent("save_failed", 0, 0, error.Message, error.ToString());

    /// <summary>Uploads the save to the cloud, if an upload is due.</summary>
    public virtual void UploadSave(CloudSaveTriggers trigger) => CloudSavesHelper.UploadSave(trigger, 0, null);
}
