namespace Tidemark.Game;

/// <summary>How a level looks to whoever comes there while a mission is under way, such as the evening of a feast.</summary>
public sealed class MissionScenery : Component
{
    [Authored(Names = typeof(MissionNames))] private string _mission = "";
    [Authored] private List<SceneObject> _seen = [];                // only then
    [Authored] private List<SceneObject> _unseen = [];              // at any other time

    protected override void OnStarted()
    {
        if (GameSaveData.Instance?.CurrentTutorial != _mission)
            return;
        _seen.ForEach(static thing => thing.SetActive(true));
        // Others may switch the objects on and off meanwhile.
        foreach (var thing in _unseen)
            thing.GetComponentsInChildren<Renderer>(includeInactive: true).ForEach(static part => part.Enabled = false);
    }
}
