using System.Numerics;

namespace Tidemark.Game;

/// <summary>A heap of rubbish in a room. One sweep, and it is gone.</summary>
public sealed class TrashResourceEmitter : BaseResourceEmitter
{
    private const float WobbleTime = 0.1f;          // seconds
    private const float LeavingTime = 0.5f;         // seconds
    private const float WobbleScale = 1.2f;

    [Authored] private Material? _lightMaterial;
    [Authored] private Material? _darkMaterial;

    private readonly Dictionary<Transform, Vector3> _defaultPartScales = [];
    private List<Renderer>? _renderers;

    public override float InitialHealth => 49;      // a blow takes at least 25, and below 25 the heap counts as empty: so one blow is enough

    public override ResourceEmitterSettings ResourceEmitterSettings => field ??= ResourceEmitterSettings.Create(ResourceType.None);

    public override List<IBaseResource> DropContents(Vector3 position, int count, string placement, ResourceCollector? collector) => [];

    /// <summary>Darkens the heap while its room is closed.</summary>
    public void UpdateView(bool isRoomAvailable)
    {
        _renderers ??= GetComponentsInChildren<Renderer>(includeInactive: true);
        if ((isRoomAvailable ? _lightMaterial : _darkMaterial) is not { } material)
            return;
        foreach (var renderer in _renderers)
            renderer.Materials.Replace(material);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Root is { } root)
        {
            foreach (var part in root.Children)
                _defaultPartScales.Add(part, part.LocalScale);
        }
        Collected += OnEmptied;
        ResourceCollected += OnSwept;
    }

    private void OnSwept(BaseResourceEmitter emitter)
    {
        CustomVfx.Create(CustomVfxType.FxTidyUpPoof, Transform.Position);
        foreach (var (part, scale) in _defaultPartScales)
        {
            World.Tweens.Sequence()
                .Append(part.ScaleTo(scale * WobbleScale, WobbleTime).SetEase(Ease.OutCubic))
                .Append(part.ScaleTo(scale, WobbleTime).SetEase(Ease.OutCubic))
                .SetEase(Ease.InCubic).SetId(this);
        }
    }

    private void OnEmptied(BaseResourceEmitter emitter) => ScaleRoot(0, LeavingTime, Ease.InQuint, () => SceneObject.SetActive(false));
}
