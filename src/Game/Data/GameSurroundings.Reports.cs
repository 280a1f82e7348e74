namespace Tidemark.Game;

// What the save tells the statistics, the developers' log and the cloud.
public partial class GameSurroundings
{
    /// <summary>Notes something in the developers' log of the game.</summary>
    public virtual void LogEvent(GameEventType type, string id) { }

    public virtual void LevelUp(int levelNumber) { }
    public virtual void PrincessWasSaved() { }
    public virtual void PortalStoneWasFound(ResourceType stone) { }
    public virtual void TrackItem(string name) { }
    public virtual void TrackEnemyKill(AIEnemyType type) { }
    public virtual void TrackExtraLevelStarted(string location) { }
    public virtual void TrackExtraLevelCompleted(string location) { }
    public virtual void ConstructionUpgrade(UpgradeType type, int level) { }
    public virtual void SkillUpgrade(UpgradeType type, int level) { }
    public virtual void TrackIslandEvent(string type) { }

    /// <param name="step">"tutorial_quests" or "island_complete".</param>
    /// <param name="name">The mission or island.</param>
    public virtual void TrackTutorialStep(string step, string name) { }

    public virtual void SaveFailed(Exception error) { }

    /// <summary>The cloud decides itself whether it takes the save now.</summary>
    public virtual void UploadSave(CloudSaveTriggers trigger) { }
}
