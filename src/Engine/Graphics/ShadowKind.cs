namespace Tidemark.Engine;

/// <summary>Which shadows the sun casts.</summary>
public enum ShadowKind
{
    Disabled,
    HardOnly,
    All,
}
