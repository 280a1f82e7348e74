namespace Tidemark.Engine;

/// <summary>A component that takes any kind of pointer event.</summary>
public interface IPointerHandler;
