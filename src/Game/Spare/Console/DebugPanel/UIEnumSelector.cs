namespace Tidemark.Game;

/// <summary>A dropdown with the members of an enumeration.</summary>
public abstract class UIEnumSelector<T> : Component where T : struct, Enum
{
    [Authored(IsMain = true)] private Dropdown _dropdown = null!;

    private bool _initialized;

    public T Value
    {
        get
        {
            Fill();
            return Enum.Parse<T>(_dropdown.Options[Math.Max(0, _dropdown.Value)]);
        }
        set
        {
            Fill();
            _dropdown.Value = _dropdown.Options.IndexOf(value.ToString());
        }
    }

    protected override void OnCreated() => Value = Value;

    private void Fill()
    {
        if (_initialized)
            return;
        _initialized = true;
        _dropdown.Options.Clear();
        _dropdown.Options.AddRange(Enum.GetNames<T>());
        _dropdown.Refresh();
    }
}
