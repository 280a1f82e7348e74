using System.Numerics;

namespace Tidemark.Game;

// Shows the chosen pieces, even if they are too few to merge, their price, and the merge itself.
public sealed partial class ItemsUpgradeScreen
{
    private const float MeltTime = 0.3f;                    // seconds
    private const float Melted = 0.3f;                      // share of the pieces' size that is left when they meet
    private const float PopTime = 0.35f;
    private const float AdmireTime = 1;                     // seconds in which the new piece stands alone

    [Authored] private SceneObject _priceContent = null!;
    [Authored] private SceneObject _noUpgradeLabel = null!;
    [Authored] private List<PriceView> _priceView = [];
    [Authored] private SceneObject _priceSpacing = null!;
    [Authored] private ColorSwitcher _buttonTop = null!;
    [Authored] private ColorSwitcher _buttonSide = null!;
    [Authored] private Graphic _flash = null!;              // over the new piece
    [Authored] private ParticleSystem _stars = null!;

    private void ShowCurrent()
    {
        var upgrade = _idx < _upgrades.Count ? _upgrades[_idx] : null;
        for (var i = 0; i < _sourceItemsView.Count; i++)
            Fill(_sourceItemsView[i], _sourceEmptySlots[i], i < upgrade?.SourceItems.Count ? upgrade.SourceItems[i] : null);
        Fill(_resultItemView, _resultEmptySlot, upgrade?.TargetItem);
        _noUpgradeLabel.SetActive(upgrade is null);
        _previousItemButton.SceneObject.SetActive(_upgrades.Count > 1);
        _nextItemButton.SceneObject.SetActive(_upgrades.Count > 1);
        _upgradeItemButton.IsInteractable = upgrade is not null;
        ShowPrice(upgrade);
    }

    private void ShowPrice(Upgrade? upgrade)
    {
        var price = upgrade?.Price ?? [];
        var isReady = upgrade is { HasEnoughItems: true, IsAffordable: true };
        _priceContent.SetActive(price.Count > 0);
        _priceSpacing.SetActive(price.Count > 1);
        for (var i = 0; i < _priceView.Count; i++)
        {
            _priceView[i].SceneObject.SetActive(i < price.Count);
            if (i < price.Count)
                _priceView[i].Show(price[i].Type, price[i].Amount);
        }
        _buttonTop.SetColor(isReady);
        _buttonSide.SetColor(isReady);
    }

    private static void Fill(InventoryEquipmentItemCard card, SceneObject emptySlot, EquipmentItem? item)
    {
        card.SceneObject.SetActive(item is not null);
        emptySlot.SetActive(item is null);
        if (item is not null)
            card.Initialize(item);
    }

    /// <summary>Plays the animation of a merge that is already done.</summary>
    private void ShowMerge()
    {
        SetInputActive(false);
        var (result, size) = (_resultItemView.Transform, _resultItemView.Transform.LocalScale);
        var (sourceSize, places) = (_sourceItemsView[0].Transform.LocalScale, _sourceItemsView.ConvertAll(static card => card.Transform.LocalPosition));
        foreach (var card in _sourceItemsView)
        {
            card.Transform.MoveTo(result.Position, MeltTime).SetTarget(this).SetEase(Ease.InQuad).SetUnscaled();
            card.Transform.ScaleTo(Melted * sourceSize, MeltTime).SetTarget(this).SetEase(Ease.InQuad).SetUnscaled();
        }
        result.LocalScale = Vector3.Zero;
        World.Tweens.Sequence().AppendInterval(MeltTime).AppendCallback(Burst).AppendInterval(PopTime + AdmireTime).AppendCallback(End).SetTarget(this).SetUnscaled();

        void Burst()
        {
            FeedbacksLibrary.Instance?.EquipItem.Play();
            _stars.Play();
            foreach (var card in _sourceItemsView)
                card.Transform.LocalScale = Vector3.Zero;
            result.ScaleTo(size, PopTime).SetTarget(this).SetEase(Ease.OutBack).SetUnscaled();
            var color = _flash.Color;
            _flash.Color = color.WithAlpha(1);
            World.Tweens.To(() => _flash.Color.A, alpha => _flash.Color = color.WithAlpha(alpha), 0, PopTime).SetTarget(this).SetUnscaled();
        }

        void End()
        {
            for (var i = 0; i < _sourceItemsView.Count; i++)
                (_sourceItemsView[i].Transform.LocalPosition, _sourceItemsView[i].Transform.LocalScale) = (places[i], sourceSize);
            ShowCurrent();
            SetInputActive(true);
        }
    }
}
