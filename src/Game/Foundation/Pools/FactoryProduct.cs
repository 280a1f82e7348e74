namespace Tidemark.Game;

/// <summary>A product of a factory with one template.</summary>
public abstract class FactoryProduct : BaseFactoryProduct<FactoryProduct>;
