using System.Numerics;

namespace Tidemark.Game;

/// <summary>The model of a weapon in a hand.</summary>
public sealed class CharacterWeaponView : TypedFactoryProduct<string>
{
    [Authored] private Trail? _trail;

    public Trail? Trail => _trail;

    public static CharacterWeaponView Create(string id, Transform parent)
    {
        var view = CharacterWeaponViewFactory.Instance.Create(id, parent);
        view.Initialize(parent);
        return view;
    }

    /// <summary>Puts another outline around the weapon.</summary>
    public void ReplaceRendererStrokes(Material material) => Helpers.ReplaceRendererStrokes(GetComponentsInChildren<Renderer>(includeInactive: true), material);

    public void SetTrailEnabled(bool value) => _trail?.IsEmitting = value;

    private void Initialize(Transform parent)
    {
        SceneObject.SetLayerRecursively(parent.SceneObject.Layer);
        // The hero's own screen shows him without outlines.
        if (SceneObject.Scene?.Name == "HeroScreen")
            ReplaceRendererStrokes(StrokeMaterial.Transparent);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalRotation = Quaternion.Identity;
        Transform.LocalScale = Vector3.One;
        SetTrailEnabled(false);
    }
}
