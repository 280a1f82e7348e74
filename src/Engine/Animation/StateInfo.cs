namespace Tidemark.Engine;

/// <summary>The present state of an animator's layer.</summary>
/// <param name="Layer">The name of the layer; empty for the one that moves all joints.</param>
/// <param name="Length">Seconds of the state's clip.</param>
/// <param name="Time">Seconds of the clip that were played since the state was entered, repeats included.</param>
public readonly record struct StateInfo(string Name, string Layer, float Length, float Time);
