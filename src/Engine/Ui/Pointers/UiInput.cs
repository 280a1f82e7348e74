namespace Tidemark.Engine;

/// <summary>While this component is off, neither mouse nor fingers nor keys reach the widgets.</summary>
public sealed class UiInput : Component;
