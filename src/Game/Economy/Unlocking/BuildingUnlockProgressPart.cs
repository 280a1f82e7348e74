using System.Numerics;

namespace Tidemark.Game;

/// <summary>A piece of a building that grows while its site is paid.</summary>
public sealed class BuildingUnlockProgressPart : Component
{
    private const float GrowTime = 0.5f;

    [Authored(Names = typeof(EffectNames))] private CustomVfxType _vfx = CustomVfxType.None;
    [Authored(IsMain = true)] private MinMax _limits;                           // from 0 to 1; the piece is seen while the paid share of the price lies between them, unless a later piece replaces it
    [Authored] private float _delay;                                            // seconds, like all times here
    [Authored] private List<BuildingUnlockProgressPart> _partsToHide = [];      // earlier pieces that this one replaces
    [Authored] private float _partsToHideTime = 0.15f;
    [Authored] private bool _showFlash;

    private List<Model> _flashModels = [];
    private Material? _flashMaterial;

    public bool IsVisible(float value) => value >= _limits.Min && value <= _limits.Max;

    public bool Replaces(BuildingUnlockProgressPart other) => _partsToHide.Contains(other);

    public void UpdateVisibility(float value)
    {
        if (IsVisible(value))
            Show();
        else
            Hide();
    }

    public void Show()
    {
        if (SceneObject.IsActive)
        {
            foreach (var part in _partsToHide)
                part.SceneObject.SetActive(false);
            return;
        }
        SceneObject.SetActive(true);
        World.Tweens.Kill(this);
        Transform.LocalScale = Vector3.Zero;
        var sequence = World.Tweens.Sequence()
            .AppendInterval(_delay)
            .AppendCallback(PlayEffects)
            .Append(Transform.ScaleTo(1, GrowTime).SetEase(Ease.OutBack));
        foreach (var part in _partsToHide)
        {
            sequence.Append(part.Transform.ScaleTo(0, _partsToHideTime).SetEase(Ease.OutCubic));
            sequence.AppendCallback(() => part.SceneObject.SetActive(false));
        }
        sequence.SetId(this);
    }

    public void Hide() => SceneObject.SetActive(false);

    public void Flash()
    {
        if (_flashModels.Count > 0)
            StartRoutine(FlashRoutine());
    }

    public void DestroyHiddenParts()
    {
        foreach (var part in _partsToHide)
            World.Destroy(part.SceneObject);
        _partsToHide.Clear();
    }

    protected override void OnCreated()
    {
        if (!_showFlash)
            return;
        _flashModels = GetComponentsInChildren<Model>(includeInactive: true);
        _flashMaterial = StrokeMaterial.Find("Flash").Copy();
    }

    protected override void OnDisabled() => World.Tweens.Kill(this);

    private void PlayEffects()
    {
        if (_vfx != CustomVfxType.None)
            CustomVfx.Create(_vfx, Transform.Position);
        if (_showFlash)
            Flash();
    }

    private IEnumerator<Wait> FlashRoutine()
    {
        for (var t = 1f; t >= 0; t -= World.Clock.DeltaTime)
        {
            _flashMaterial!.Color = Color.White with { A = t };
            foreach (var model in _flashModels)
            {
                if (model.Mesh is { } mesh)
                    World.Graphics.DrawMesh(mesh, _flashMaterial, model.Transform.LocalToWorld);
            }
            yield return Wait.Frame;
        }
    }
}
