using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tidemark.Engine;

/// <summary>Something the player can do, whichever key, stick or finger it comes from.</summary>
public sealed class InputAction
{
    private readonly InputBinding[] _bindings;
    private InputSystem? _input;
    private InputControl[] _controls = [];
    private Vector2 _lastValue;
    private int _lastVersion;
    private bool _isNew;
    private bool _waitsForRelease;

    /// <param name="paths">The controls of the action, such as <c>&lt;Keyboard&gt;/space</c>.</param>
    public InputAction(string name, InputActionType type, params IEnumerable<string> paths)
        : this(name, "", type, checksInitialState: type == InputActionType.Value, paths.Select(path => new InputBinding { Path = path, Action = name }))
    {
    }

    internal InputAction(string name, string id, InputActionType type, bool checksInitialState, IEnumerable<InputBinding> bindings)
    {
        Name = name;
        Id = id;
        Type = type;
        ChecksInitialState = checksInitialState;
        _bindings = [.. bindings];
        InputControl.Check(_bindings, name);
    }

    /// <summary>Called when the player begins the action.</summary>
    public event Action<InputAction>? Started;

    /// <summary>Called when the action begins, and for <see cref="InputActionType.Value"/> also at each new value.</summary>
    public event Action<InputAction>? Performed;

    /// <summary>Called when the player lets go, or the action is switched off.</summary>
    public event Action<InputAction>? Canceled;

    public string Name { get; }
    public string Id { get; }
    public InputActionType Type { get; }

    /// <summary>Whether the action starts when it is switched on while its key is held. Others wait for the next press.</summary>
    public bool ChecksInitialState { get; }

    public IReadOnlyList<InputBinding> Bindings => _bindings;
    public bool IsEnabled { get; private set; }

    /// <summary>Whether the action has started and is not canceled yet.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>When set, only bindings that match it count.</summary>
    internal InputBinding? Mask
    {
        get;
        set
        {
            field = value;
            if (_input is not null)
                _controls = InputControl.Resolve(_bindings, value, _input);
        }
    }

    public void Enable() => Enable(World.Current.Input);

    public void Disable()
    {
        if (!IsEnabled)
            return;
        IsEnabled = false;
        _input!.Leave(this);
        Cancel();
    }

    /// <summary>The present value as a <see cref="Vector2"/>, a <see cref="float"/> or a <see cref="Touch"/>; zero while the action is off.</summary>
    public T Read<T>() where T : struct
    {
        var control = IsEnabled ? Strongest() : null;
        if (typeof(T) == typeof(Vector2))
        {
            var value = control?.Value ?? Vector2.Zero;
            return Unsafe.As<Vector2, T>(ref value);
        }
        if (typeof(T) == typeof(float))
        {
            var value = control?.Value.Length() ?? 0;
            return Unsafe.As<float, T>(ref value);
        }
        if (typeof(T) == typeof(Touch))
        {
            var value = control?.Touch ?? default;
            return Unsafe.As<Touch, T>(ref value);
        }
        throw new ArgumentException($"Action '{Name}' cannot be read as {typeof(T).Name}.");
    }

    internal void Enable(InputSystem input)
    {
        if (IsEnabled)
            return;
        if (_input != input)
            _controls = InputControl.Resolve(_bindings, Mask, input);
        _input = input;
        IsEnabled = true;
        _isNew = true;
        input.Join(this);
    }

    /// <summary>In the first tick after the action was switched on: takes up a key that is already held, or waits until it is let go.</summary>
    internal void BeginIfNew()
    {
        if (!_isNew)
            return;
        _isNew = false;
        _waitsForRelease = !ChecksInitialState;
        Follow();
    }

    /// <summary>Raises the events that follow from the latest input.</summary>
    internal void Follow()
    {
        if (!IsEnabled || _isNew)
            return;
        var control = Strongest();
        if (control is not { IsActive: true })
        {
            _waitsForRelease = false;
            Cancel();
            return;
        }
        if (_waitsForRelease || (IsRunning && (Type == InputActionType.Button || (control.Value == _lastValue && control.Version == _lastVersion))))
            return;
        _lastValue = control.Value;
        _lastVersion = control.Version;
        if (!IsRunning)
        {
            IsRunning = true;
            _input!.Raise(Started, this);
        }
        if (IsRunning)
            _input!.Raise(Performed, this);
    }

    private void Cancel()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        _input!.Raise(Canceled, this);
    }

    private InputControl? Strongest()
    {
        InputControl? strongest = null;
        foreach (var control in _controls)
        {
            if (strongest is null || (control.IsActive && (!strongest.IsActive || control.Value.LengthSquared() > strongest.Value.LengthSquared())))
                strongest = control;
        }
        return strongest;
    }
}
