namespace Tidemark.Game;

/// <summary>Shows by how many per cent an offer is cheaper.</summary>
public sealed class ValueLabel : Component
{
    [Authored] private Text? _percentText;
    [Authored] private SceneObject? _outlinesBase;

    public void Initialize(int value, Color outlineColor)
    {
        _percentText?.Value = $"{value}%";
        foreach (var outline in _outlinesBase?.GetComponentsInChildren<Outline>(includeInactive: true) ?? [])
            outline.Color = outlineColor;
    }
}
