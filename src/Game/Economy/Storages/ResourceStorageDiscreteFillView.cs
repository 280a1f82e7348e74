using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows as many things as a storage holds, such as the eggs in a nest.</summary>
public sealed class ResourceStorageDiscreteFillView : Component
{
    private const float BounceScale = 1.5f;
    private const float BounceTime = 0.15f;

    [Authored] private ResourceStorage _resourceStorage = null!;
    [Authored] private ResourceType _resourceType;
    [Authored] private StaticBatch? _staticBatch;
    [Authored] private List<SceneObject> _views = [];
    [Authored] private bool _swapWithPoof;
    [Authored] private bool _swapWithBounce;
    [Authored] private bool _swapWithSound;

    protected override void OnEnabled()
    {
        _resourceStorage.Content.ResourceUpdated += OnResourceUpdated;
        Show();
    }

    protected override void OnDisabled()
    {
        World.Tweens.Kill(this);
        _resourceStorage.Content.ResourceUpdated -= OnResourceUpdated;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => Show();

    private void Show()
    {
        var count = Math.Min(_resourceStorage.GetResource(_resourceType), _views.Count);
        for (var i = 0; i < _views.Count; i++)
        {
            _views[i].SetActive(i < count);
            if (i < count && _swapWithPoof)
                CustomVfx.Create(CustomVfxType.FxFirePoof, _views[i].Transform.Position);
        }
        if (count > 0 && _swapWithBounce)
            Bounce(_views[count - 1].Transform);
        if (count > 0 && _swapWithSound)
            FeedbacksLibrary.Instance?.PutAnimal.Play();
        _staticBatch?.Batch();
    }

    private void Bounce(Transform view)
    {
        World.Tweens.Kill(this, complete: true);
        view.LocalScale = Vector3.One;
        World.Tweens.Sequence()
            .Append(view.ScaleTo(BounceScale, BounceTime).SetEase(Ease.OutSine))
            .Append(view.ScaleTo(1, BounceTime).SetEase(Ease.InSine))
            .SetId(this);
    }
}
