namespace Tidemark.Engine;

public enum InputActionType
{
    /// <summary>Performed with every change of its value.</summary>
    Value,

    /// <summary>Performed once with each press.</summary>
    Button,
}
