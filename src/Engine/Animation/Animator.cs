namespace Tidemark.Engine;

/// <summary>Moves a figure through the states of its animation. When the object is switched off, the animation goes back to its start.</summary>
public sealed class Animator : JointMover
{
    [Authored(IsMain = true)] private FigureAnimation? _animation;

    private readonly List<StateBehaviour> _behaviours = [];
    private StateMachine? _machine;
    private StateLayer[] _layers = [];
    private AnimatorParameters? _parameters;
    private Figure? _lastFigure;

    public FigureAnimation? Animation
    {
        get => _animation;
        set
        {
            _animation = value;
            (_machine, _parameters) = (null, null);
        }
    }

    public IReadOnlyList<Clip> Clips => _animation?.ClipList ?? [];

    /// <summary>The number of a parameter. Calls with this number are faster than calls with the name.</summary>
    public static int Id(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    public void SetTrigger(int id) => Parameters?.Set(id, 1, isTrigger: true);

    public void ResetTrigger(int id) => Parameters?.Set(id, 0);

    public void SetFloat(int id, float value) => Parameters?.Set(id, value);
    public void SetInteger(int id, int value) => Parameters?.Set(id, value);
    public void SetBool(int id, bool value) => Parameters?.Set(id, value ? 1 : 0);

    /// <summary>The value of a parameter; 0 if the animation does not use the parameter.</summary>
    public float GetFloat(int id) => Parameters?.Get(id) ?? 0;
    public bool GetBool(int id) => GetFloat(id) != 0;

    public void SetTrigger(string name) => SetTrigger(Id(name));
    public void SetFloat(string name, float value) => SetFloat(Id(name), value);

    /// <summary>Jumps to a state at once. A name that does not exist changes nothing.</summary>
    public void Play(string state)
    {
        if (Machine?.FindState(state) is { } found)
            Enter(_layers[found.Layer], found, isSudden: true);
    }

    /// <summary>The present state of a layer. The layer without a name moves all joints.</summary>
    public StateInfo CurrentState(string layer = "")
    {
        var number = Machine is null ? -1 : Array.IndexOf(Machine.LayerNames, layer);
        return number < 0 ? default : _layers[number].Info(Machine!);
    }

    protected internal override void OnEnabled()
    {
        _behaviours.Clear();
        SceneObject.GetComponents(_behaviours);
        base.OnEnabled();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (!SceneObject.IsActiveInHierarchy)
            _machine = null;
    }

    private protected override void Step(float seconds)
    {
        if (Machine is not { } machine)
            return;
        foreach (var layer in _layers)
        {
            ChangeState(machine, layer);
            Tell(layer, static (behaviour, animator, info) => behaviour.OnUpdate(animator, info));
            // A behaviour may have switched the figure off.
            if (_machine != machine)
                return;
        }
        var parameters = _parameters!;
        parameters.ClearTaken();
        // Clips move on last, since their events may set triggers. All layers must see those triggers together, in the next tick.
        foreach (var layer in _layers)
        {
            layer.Step(seconds, parameters.Values, SceneObject);
            if (_machine != machine)
                return;
        }
    }

    private protected override void WritePose(Figure figure)
    {
        if (Machine is null)
            return;
        foreach (var layer in _layers)
        {
            if (_lastFigure != figure)
                layer.ForgetFigure();
            layer.Write(figure, _animation!);
        }
        _lastFigure = figure;
    }

    /// <summary>The states of the animation. If the object was switched off or got another animation, this also puts the figure back into the first state.</summary>
    private StateMachine? Machine
    {
        get
        {
            if (_machine is not null || _animation is null)
                return _machine;
            _machine = _animation.Machine;
            if (_parameters is null)
            {
                _parameters = new AnimatorParameters(_machine);
                _layers = [.. _machine.LayerNames.Select((_, number) => new StateLayer(number))];
            }
            _parameters.Reset();
            foreach (var layer in _layers)
                Enter(layer, layer.Number == 0 ? _machine.Start : null, isSudden: true);
            return _machine;
        }
    }

    private AnimatorParameters? Parameters => Machine is null ? null : _parameters;

    /// <summary>Changes the state at most once. Transitions that are possible from every state come first.</summary>
    private void ChangeState(StateMachine machine, StateLayer layer)
    {
        foreach (var way in machine.Any)
        {
            // A condition that stays true must not start the same state again and again; a new trigger may.
            if (way.To.Layer == layer.Number && _parameters!.Holds(way, out var isTriggered) && (isTriggered || way.To != layer.State))
            {
                Take(layer, way);
                return;
            }
        }
        if (layer.State is not { } state)
            return;
        foreach (var way in state.Ways)
        {
            if (_parameters!.Holds(way, out _))
            {
                Take(layer, way);
                return;
            }
        }
        if (layer.HasEnded && state.Next is { } next)
            Enter(layer, next);
    }

    private void Take(StateLayer layer, StateMachine.Way way)
    {
        _parameters!.Take(way);
        Enter(layer, way.To);
    }

    private void Enter(StateLayer layer, StateMachine.State? state, bool isSudden = false)
    {
        const float LetGoTime = 0.15f;
        // A transition to a state of another layer ends the state of this layer. The first layer always keeps a state.
        if (state is not null && state.Layer != layer.Number)
            state = null;
        if (layer.Number == 0 && state is null)
            return;
        Tell(layer, static (behaviour, animator, info) => behaviour.OnExit(animator, info));
        layer.Enter(state, isSudden ? null : Figure, state?.Blend ?? LetGoTime);
        Tell(layer, static (behaviour, animator, info) => behaviour.OnEnter(animator, info));
    }

    private void Tell(StateLayer layer, Action<StateBehaviour, Animator, StateInfo> what)
    {
        if (layer.State is not { } state || _machine is not { } machine || _behaviours.Count == 0)
            return;
        var info = layer.Info(machine);
        // By index: a behaviour may switch the figure off and on, and then the list is made anew.
        for (var i = 0; i < _behaviours.Count; i++)
        {
            if (_behaviours[i].Listens(state.Name))
                what(_behaviours[i], this, info);
        }
    }
}
