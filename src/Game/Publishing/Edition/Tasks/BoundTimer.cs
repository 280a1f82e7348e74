namespace Tidemark.Game.Edition;

/// <summary>An action that <see cref="GameTimer"/> runs later.</summary>
public abstract class BoundTimer(Action action)
{
    private SceneObject? _bound;

    public Action action { get; } = action;
    public bool isBinded => _bound is not null;

    /// <summary>Whether the timer has done its work or was removed.</summary>
    internal bool IsOver { get; set; }

    internal bool IsValid => !IsOver && (_bound is null || _bound.IsAlive());

    /// <summary>Lets the timer end when a scene object is destroyed.</summary>
    public void Bind(SceneObject place) => _bound = place;

    /// <summary>Runs the action if it is due.</summary>
    internal abstract void Step(float scaled, float unscaled);
}
