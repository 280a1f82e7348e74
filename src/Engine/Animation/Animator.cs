namespace Tidemark.Engine;

/// <summary>
/// Moves a figure through the states of its animation. Parameters that no state asks for are ignored, since many figures lack
/// many actions. Switching the object off puts everything back to the start, so a pooled figure begins fresh.
/// </summary>
public sealed class Animator : JointMover
{
    [Authored(IsMain = true)] private FigureAnimation? _animation;

    private readonly List<StateBehaviour> _behaviours = [];
    private StateMachine? _machine;
    private StateLayer[] _layers = [];
    private float[] _values = [];
    private Trigger[] _triggers = [];
    private Figure? _lastFigure;

    /// <summary>A trigger stays set until a change of state takes it.</summary>
    private enum Trigger : byte
    {
        None,
        Set,
        Taken,
    }

    /// <summary>What it plays; another one begins at its start.</summary>
    public FigureAnimation? Animation
    {
        get => _animation;
        set
        {
            _animation = value;
            _machine = null;
        }
    }

    public IReadOnlyList<Clip> Clips => _animation?.ClipList ?? [];

    /// <summary>A number for the name of a parameter, the same in every run, for calls that come often.</summary>
    public static int Id(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    public void SetTrigger(int id) => Set(id, 1, Trigger.Set);

    public void ResetTrigger(int id) => Set(id, 0, Trigger.None);

    public void SetFloat(int id, float value) => Set(id, value, Trigger.None);
    public void SetInteger(int id, int value) => Set(id, value, Trigger.None);
    public void SetBool(int id, bool value) => Set(id, value ? 1 : 0, Trigger.None);

    /// <summary>The value of a parameter; 0 when no state asks for it.</summary>
    public float GetFloat(int id) => Machine?.FindParameter(id) is >= 0 and var place ? _values[place] : 0;
    public int GetInteger(int id) => (int)GetFloat(id);
    public bool GetBool(int id) => GetFloat(id) != 0;

    public void SetTrigger(string name) => SetTrigger(Id(name));
    public void SetFloat(string name, float value) => SetFloat(Id(name), value);

    /// <summary>Jumps to a state at once. A name that does not exist changes nothing.</summary>
    public void Play(string state)
    {
        if (Machine?.FindState(state) is { } found)
            Enter(_layers[found.Layer], found, isSudden: true);
    }

    /// <summary>The state that moves all joints, or that of a layer.</summary>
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
            foreach (var behaviour in _behaviours)
            {
                if (layer.State is { } state && behaviour.Listens(state.Name))
                    behaviour.OnUpdate(this, layer.Info(machine));
            }
        }
        for (var i = 0; i < _triggers.Length; i++)
        {
            if (_triggers[i] == Trigger.Taken)
                (_triggers[i], _values[i]) = (Trigger.None, 0);
        }
        // Events come last, when everything stands as it will be seen.
        foreach (var layer in _layers)
        {
            layer.Step(seconds, _values, SceneObject);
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

    /// <summary>The states, with parameters and figure at the start when they are new.</summary>
    private StateMachine? Machine
    {
        get
        {
            if (_machine is not null || _animation is null)
                return _machine;
            _machine = _animation.Machine;
            if (_values.Length != _machine.InitialValues.Length || _layers.Length != _machine.LayerNames.Length)
            {
                _values = new float[_machine.InitialValues.Length];
                _triggers = new Trigger[_values.Length];
                _layers = [.. _machine.LayerNames.Select((_, number) => new StateLayer(number))];
            }
            _machine.InitialValues.CopyTo(_values, 0);
            Array.Clear(_triggers);
            foreach (var layer in _layers)
                Enter(layer, layer.Number == 0 ? _machine.Start : null, isSudden: true);
            return _machine;
        }
    }

    private void Set(int id, float value, Trigger trigger)
    {
        if (Machine?.FindParameter(id) is >= 0 and var place)
            (_values[place], _triggers[place]) = (value, trigger);
    }

    /// <summary>At most one change a tick: what leads here from everywhere, then what leads on from this state, then the end of its clip.</summary>
    private void ChangeState(StateMachine machine, StateLayer layer)
    {
        foreach (var way in machine.Any)
        {
            // A condition that goes on to hold must not start its state again and again; a new trigger does.
            if (way.To.Layer == layer.Number && Holds(way, out var isTriggered) && (isTriggered || way.To != layer.State))
            {
                Take(layer, way);
                return;
            }
        }
        if (layer.State is not { } state)
            return;
        foreach (var way in state.Ways)
        {
            if (Holds(way, out _))
            {
                Take(layer, way);
                return;
            }
        }
        if (layer.HasEnded && state.Next is { } next)
            Enter(layer, next);
    }

    private bool Holds(StateMachine.Way way, out bool isTriggered)
    {
        isTriggered = false;
        foreach (var (parameter, term) in way.Terms)
        {
            if (!term.Holds(_values[parameter]))
                return false;
            isTriggered |= _triggers[parameter] != Trigger.None;
        }
        return true;
    }

    private void Take(StateLayer layer, StateMachine.Way way)
    {
        // Other layers may still answer to the same trigger in this tick.
        foreach (var (parameter, _) in way.Terms)
        {
            if (_triggers[parameter] == Trigger.Set)
                _triggers[parameter] = Trigger.Taken;
        }
        Enter(layer, way.To);
    }

    private void Enter(StateLayer layer, StateMachine.State? state, bool isSudden = false)
    {
        const float LetGoTime = 0.15f;
        // A state of another layer means that this one has done its part.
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
        if (layer.State is not { } state || _behaviours.Count == 0)
            return;
        var info = layer.Info(_machine!);
        foreach (var behaviour in _behaviours)
        {
            if (behaviour.Listens(state.Name))
                what(behaviour, this, info);
        }
    }
}
