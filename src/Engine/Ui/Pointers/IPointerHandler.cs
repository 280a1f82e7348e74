namespace Tidemark.Engine;

/// <summary>A component that takes some kind of pointer event.</summary>
public interface IPointerHandler;
