namespace Tidemark.Game.Edition;

/// <summary>Something that <see cref="GameTimer"/> watches, for the whole run or as long as an object exists.</summary>
public abstract class BoundTimer(Action action)
{
    private SceneObject? _bound;

    public Action action { get; } = action;
    public bool isBinded => _bound is not null;

    /// <summary>Whether it is done with, or was taken away.</summary>
    internal bool IsOver { get; set; }

    internal bool IsValid => !IsOver && (_bound is null || _bound.IsAlive());

    /// <summary>Lets it go with the object.</summary>
    public void Bind(SceneObject place) => _bound = place;

    /// <summary>One tick; calls the action when the time has come.</summary>
    internal abstract void Step(float scaled, float unscaled);
}
