namespace Tidemark.Game;

/// <summary>A beam of light that is visible only while it hurts.</summary>
public sealed class LazerDamageZoneSource : HitDamageZoneSource
{
    [Authored] private SceneObject _mesh = null!;

    public override void Activate(bool value)
    {
        base.Activate(value);
        _mesh.SetActive(value);
    }
}
