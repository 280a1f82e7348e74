namespace Tidemark.Game;

/// <summary>Runs routines and holds objects that outlive every scene.</summary>
public interface IAppHostObject
{
    Routine StartRoutine(IEnumerator<Wait> steps);
    void StopRoutine(Routine? routine);

    /// <summary>Takes an object in; it keeps its local placement.</summary>
    void AddChild(SceneObject? child);
}
