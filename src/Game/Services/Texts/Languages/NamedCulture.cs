using System.Globalization;

namespace Tidemark.Game;

/// <summary>A language that is stored by its name, and looked up when it is first needed.</summary>
internal struct NamedCulture
{
    private string? _name;
    private CultureInfo? _value;

    public string? Name
    {
        readonly get => _name;
        set => (_name, _value) = (value, null);
    }

    public CultureInfo? Value
    {
        get => _value ??= string.IsNullOrEmpty(_name) ? null : CultureInfo.GetCultureInfo(_name);
        set => (_name, _value) = (value?.Name, value);
    }
}
