namespace Tidemark.Game.Edition;

/// <summary>An action that <see cref="GameTimer"/> runs later. The timer lasts for the whole run, or as long as an object exists.</summary>
public abstract class BoundTimer(Action action)
{
    private SceneObject? _bound;

    public Action action { get; } = action;
    public bool isBinded => _bound is not null;

    /// <summary>Whether the timer has done its work or was removed.</summary>
    internal bool IsOver { get; set; }

    internal bool IsValid => !IsOver && (_bound is null || _bound.IsAlive());

    /// <summary>Ends the timer together with an object.</summary>
    public void Bind(SceneObject place) => _bound = place;

    /// <summary>Counts one tick, and runs the action when its time has come.</summary>
    internal abstract void Step(float scaled, float unscaled);
}
