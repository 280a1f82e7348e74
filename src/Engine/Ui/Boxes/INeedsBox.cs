namespace Tidemark.Engine;

/// <summary>A component of the interface. Its object gets a <see cref="Box"/>, even if content names none.</summary>
public interface INeedsBox;
