namespace Tidemark.Engine;

/// <summary>Stands in the boot scene and lets mouse and fingers reach the widgets. While it is off, they do not.</summary>
public sealed class UiInput : Component;
