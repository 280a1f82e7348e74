using System.Globalization;

namespace Tidemark.Game;

/// <summary>A field for a number. What cannot be read counts as 0.</summary>
public abstract class UIInputField<T> : Component where T : struct, IParsable<T>
{
    [Authored(IsMain = true)] private InputField _inputField = null!;

    public T Value
    {
        get
        {
            if (T.TryParse(Align(_inputField.Value), CultureInfo.CurrentCulture, out var value))
                return value;
            Log.Error($"String \"{_inputField.Value}\" for type {typeof(T).FullName} has wrong format.");
            return default;
        }
        set => _inputField.Value = Convert.ToString(value, CultureInfo.CurrentCulture) ?? "";
    }

    protected override void OnCreated() => Value = default;

    /// <summary>Changes a text before it is read.</summary>
    protected virtual string Align(string text) => text;
}
