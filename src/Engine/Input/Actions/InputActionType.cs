namespace Tidemark.Engine;

public enum InputActionType
{
    /// <summary>Performed when the player begins, and with every change until he lets go.</summary>
    Value,

    /// <summary>Performed once with each press.</summary>
    Button,
}
