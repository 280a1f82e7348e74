namespace Tidemark.Engine;

/// <summary>Moves the joints of the model on its own object.</summary>
public abstract class JointMover : Component
{
    [Authored] private bool _isUnscaled;

    private Model? _model;

    /// <summary>Whether the animation goes on while the game is paused.</summary>
    public bool IsUnscaled { get => _isUnscaled; set => _isUnscaled = value; }

    /// <summary>A factor for the speed of all clips.</summary>
    public float Speed { get; set; } = 1;

    internal int AnimationSlot { get; set; } = -1;

    /// <summary>The joints of the model; none while it has no shape.</summary>
    private protected Figure? Figure { get; private set; }

    /// <inheritdoc cref="Model.Joint"/>
    public Transform? Joint(string name)
    {
        var count = Transform.ChildCount;
        var joint = (_model ?? GetComponent<Model>())?.Joint(name);
        // The model has just made the object, which still has to be moved to its joint.
        if (Transform.ChildCount > count)
            Figure?.Show();
        return joint;
    }

    /// <summary>Moves on by so many seconds and shows the pose at once, even when no camera sees the figure.</summary>
    public void Advance(float seconds)
    {
        Step(seconds);
        ShowPose();
    }

    protected internal override void OnEnabled()
    {
        _model = GetComponent<Model>();
        if (_model is not null)
            _model.VisibilityChanged += OnVisibilityChanged;
        World.Animation.Add(this);
        ShowPose();
    }

    protected internal override void OnDisabled()
    {
        if (_model is not null)
            _model.VisibilityChanged -= OnVisibilityChanged;
        World.Animation.Remove(this);
    }

    /// <summary>Moves on by one tick. Time and events always go on, but the pose is left out while no camera sees the figure.</summary>
    internal void Tick(float seconds)
    {
        Step(seconds * Speed);
        if (_model is { IsVisible: true })
            ShowPose();
    }

    private protected abstract void Step(float seconds);

    /// <summary>Writes the present poses of the joints.</summary>
    private protected abstract void WritePose(Figure figure);

    private void ShowPose()
    {
        var shape = _model?.Shape;
        if (Figure?.Shape != shape)
            Figure = shape is null ? null : new Figure(_model!, shape);
        if (Figure is null || !IsActiveAndEnabled)
            return;
        WritePose(Figure);
        Figure.Show();
    }

    private void OnVisibilityChanged(bool isVisible)
    {
        if (isVisible)
            ShowPose();
    }
}
