namespace Tidemark.Game;

/// <summary>Runs routines and holds objects that outlive all scenes.</summary>
public interface IAppHostObject
{
    Routine StartRoutine(IEnumerator<Wait> steps);
    void StopRoutine(Routine? routine);

    /// <summary>The child keeps its local placement.</summary>
    void AddChild(SceneObject? child);
}
