namespace Tidemark.Engine;

/// <summary>How fine the edges of shadows are.</summary>
public enum ShadowResolution
{
    Low,
    Medium,
    High,
    VeryHigh,
}
