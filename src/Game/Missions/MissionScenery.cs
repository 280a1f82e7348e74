namespace Tidemark.Game;

/// <summary>Changes how a level looks to a player who comes there while a mission is under way, such as on the evening of a feast.</summary>
public sealed class MissionScenery : Component
{
    [Authored(Names = typeof(MissionNames))] private string _mission = "";
    [Authored] private List<SceneObject> _seen = [];                // shown to a player who comes during the mission
    [Authored] private List<SceneObject> _unseen = [];              // hidden from a player who comes during the mission

    protected override void OnStarted()
    {
        if (GameSaveData.Instance?.CurrentTutorial != _mission)
            return;
        _seen.ForEach(static thing => thing.SetActive(true));
        // Switches off only the renderers: other code may switch the objects themselves on and off meanwhile.
        foreach (var thing in _unseen)
            thing.GetComponentsInChildren<Renderer>(includeInactive: true).ForEach(static part => part.Enabled = false);
    }
}
