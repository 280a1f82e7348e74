using System.Numerics;

namespace Tidemark.Game;

// How a pickup shows what happens to it.
public sealed partial class Resource
{
    private static readonly Color RefusedColor = new(1, 0.16f, 0.12f);

    private Routine? _jumpRoutine;

    /// <summary>Colours the outline for a second.</summary>
    public void Flash(Color color) => StartRoutine(FlashRoutine(color));

    /// <param name="t">How much of the colour, from 0 to 1.</param>
    public void SetFlash(float t, Color color)
    {
        if (_flashMaterialIndex < _meshRenderer!.Materials.Count)
            _meshRenderer.SetOverride(_flashMaterialIndex, PropertyId.MainColor, Color.Lerp(_resourceMaterial.GoldenSet ? _goldenStrokeColor : _strokeColor, color, t));
    }

    /// <summary>Blends the pickup, but not its outline, into one colour, so that a fish in the water is only a shadow.</summary>
    public void SetLerpColorValue(float value)
    {
        if (_mainMaterialIndex < _meshRenderer!.Materials.Count)
            _meshRenderer.SetOverride(_mainMaterialIndex, PropertyId.LerpValue, value);
    }

    /// <summary>Shows that the hero has no room for the pickup: it hops, red with anger.</summary>
    public void CantCollect()
    {
        if (IsVanishing || FollowsHim && Paymaster.CanLeave)
        {
            WaitHere();
            // The pickup may have begun to shrink away.
            Transform.LocalScale = Vector3.One;
        }
        UIInventoryButton.Instance?.HaveNoPlace(Type);
        FeedbacksLibrary.Instance?.CantCollect.Play();
        if (_jumpRoutine is not { IsRunning: true })
            _jumpRoutine = StartRoutine(JumpRoutine());
    }

    private IEnumerator<Wait> FlashRoutine(Color color)
    {
        for (var t = 1f; t >= 0; t -= World.Clock.DeltaTime)
        {
            SetFlash(t, color);
            yield return Wait.Frame;
        }
        SetFlash(0, color);
    }

    private IEnumerator<Wait> JumpRoutine()
    {
        while (!IsReadyToCollect())
            yield return Wait.Frame;
        Flash(RefusedColor);
        for (var t = 0f; t < 1; t += 2 * World.Clock.DeltaTime)
        {
            MeshRoot.LocalPosition = Vector3.UnitY * MathF.Sin(MathF.PI * t);
            yield return Wait.Frame;
        }
        MeshRoot.LocalPosition = Vector3.Zero;
    }
}
