namespace Tidemark.Engine;

/// <summary>Moves the joints of the model on its own object.</summary>
public abstract class JointMover : Component
{
    [Authored] private bool _isUnscaled;

    private Model? _model;

    /// <summary>Whether the animation goes on while the game is paused.</summary>
    public bool IsUnscaled { get => _isUnscaled; set => _isUnscaled = value; }

    /// <summary>A factor for the speed of the animation.</summary>
    public float Speed { get; set; } = 1;

    internal int AnimationSlot { get; set; } = -1;

    /// <summary>The joints of the model; null while it has no shape.</summary>
    private protected Figure? Figure { get; private set; }

    /// <inheritdoc cref="Model.Joint"/>
    public Transform? Joint(string name)
    {
        var count = Transform.ChildCount;
        var joint = (_model ?? GetComponent<Model>())?.Joint(name);
        // The model has just made a child for the joint. The pose moves the child to its place.
        if (Transform.ChildCount > count)
            Figure?.Show();
        return joint;
    }

    /// <summary>Moves the animation on and shows the pose, even if no camera sees the figure.</summary>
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

    /// <summary>Moves the animation on by one tick. The pose is left out while no camera sees the figure.</summary>
    internal void Tick(float seconds)
    {
        Step(seconds * Speed);
        if (_model is { IsVisible: true })
            ShowPose();
    }

    private protected abstract void Step(float seconds);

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
