namespace Tidemark.Engine;

/// <summary>Stands in the boot scene. While it is off, neither mouse nor fingers nor keys reach the widgets.</summary>
public sealed class UiInput : Component;
