namespace Tidemark.Engine;

/// <summary>While this component is off, neither mouse nor fingers nor keys can press a widget.</summary>
public sealed class UiInput : Component;
