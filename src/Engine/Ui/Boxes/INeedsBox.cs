namespace Tidemark.Engine;

/// <summary>A component of the interface: its object and all objects inside it, except models, get a <see cref="Box"/> even if content names none.</summary>
public interface INeedsBox;
