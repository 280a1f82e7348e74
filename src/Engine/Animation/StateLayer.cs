namespace Tidemark.Engine;

/// <summary>One layer of an animator, with its present state. Layers above the first may have no state.</summary>
internal sealed class StateLayer(int number)
{
    private bool[]? _mask;
    private ClipFrames? _frames;
    private JointPose[] _before = [];

    private float _time;            // seconds into the clip
    private float _age;             // seconds since the state began, at the speed of the clip
    private float _share;
    private float _blended = 1;
    private float _blendTime;

    public int Number { get; } = number;
    public StateMachine.State? State { get; private set; }
    public bool HasEnded => State is { HasEnd: true } && _time >= State.Clip.Length;

    public StateInfo Info(StateMachine machine) => new(State?.Name ?? "", machine.LayerNames[Number], State?.Clip.Length ?? 0, _age);

    /// <param name="figure">The figure whose present pose blends into the new state; without one the change is sudden.</param>
    public void Enter(StateMachine.State? state, Figure? figure, float blendTime)
    {
        (State, _time, _age, _share, _frames) = (state, 0, 0, 0, null);
        (_blended, _blendTime) = (1, blendTime);
        if (figure is null || blendTime <= 0)
            return;
        if (_before.Length != figure.Pose.Length)
            _before = new JointPose[figure.Pose.Length];
        figure.Pose.CopyTo(_before, 0);
        _blended = 0;
    }

    /// <summary>Moves the clip on and calls its events.</summary>
    public void Step(float seconds, ReadOnlySpan<float> values, SceneObject owner)
    {
        if (_blended < 1)
            _blended = MathF.Min(1, _blended + seconds / _blendTime);
        if (State is not { } state)
            return;
        var length = state.Clip.Length;
        if (state.ShareParameter >= 0)
        {
            _share = values[state.ShareParameter];
            return;
        }
        var way = seconds * state.Speed * (state.SpeedParameter >= 0 ? values[state.SpeedParameter] : 1);
        if (state.WindUpParameter >= 0 && _time < state.WindUpEnd)
            way *= values[state.WindUpParameter];
        // Events at second 0 are called when the clip begins.
        var from = _age == 0 && way > 0 ? -1 : _time;
        _age += MathF.Abs(way);
        _time += way;
        var to = _time;
        if (state.HasEnd)
            _time = Math.Clamp(_time, 0, length);
        else if (_time >= length || _time < 0)
            _time -= MathF.Floor(_time / length) * length;
        _share = _time / length;

        ClipEvents.Pass(owner, state.Clip, from, to);
        // The clip has begun again, so the events of its new round follow.
        if (State == state && !state.HasEnd && to != _time)
            ClipEvents.Pass(owner, state.Clip, way > 0 ? -1 : length, _time);
    }

    /// <summary>Writes the pose of the layer's joints over that of the layers below.</summary>
    public void Write(Figure figure, FigureAnimation animation)
    {
        if (State is not null)
        {
            _frames ??= animation.Frames(State.Clip, figure.Joints);
            _frames.Sample(_share, figure.Pose, Mask(figure, animation));
        }
        if (_blended >= 1 || _before.Length != figure.Pose.Length)
            return;
        var mask = Mask(figure, animation);
        var share = _blended * _blended * (3 - 2 * _blended);
        for (var joint = 0; joint < _before.Length; joint++)
        {
            if (mask is null || mask[joint])
                figure.Pose[joint] = JointPose.Mix(_before[joint], figure.Pose[joint], share);
        }
    }

    /// <summary>Forgets the figure's joints, since it has another shape.</summary>
    public void ForgetFigure() => (_mask, _frames) = (null, null);

    private bool[]? Mask(Figure figure, FigureAnimation animation)
    {
        if (Number == 0 || _mask is not null)
            return _mask;
        var names = animation.Layers.ElementAt(Number - 1).Value;
        _mask = new bool[figure.Joints.Length];
        for (var joint = 1; joint < _mask.Length; joint++)
            _mask[joint] = names.Contains(figure.Joints[joint].Name) || _mask[figure.Joints[joint].Parent];
        return _mask;
    }
}
