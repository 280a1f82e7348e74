namespace Tidemark.Engine;

/// <summary>A component of the interface: its object and all objects inside it get a <see cref="Box"/> even if content names none.</summary>
public interface INeedsBox;
