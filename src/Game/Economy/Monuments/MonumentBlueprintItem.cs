using System.Globalization;

namespace Tidemark.Game;

/// <summary>One monument on the museum's screen.</summary>
public sealed class MonumentBlueprintItem : Component
{
    private const float Pause = 0.3f;               // seconds, like all times here
    private const float ColorTime = 0.3f;
    private const float BounceTime = 0.15f;
    private const float RestTime = 2;
    private const float Swell = 1.2f;

    [Authored] private Image _icon = null!;
    [Authored] private Image _lockedIcon = null!;
    [Authored] private Image _smallIcon = null!;
    [Authored] private LocalizedTextModule _name = null!;
    [Authored] private LocalizedTextModule _description = null!;
    [Authored] private Group _descriptionGroup = null!;
    [Authored] private Group _lockedDescriptionGroup = null!;
    [Authored] private LocalizedTextModule _lockedDescription = null!;
    [Authored] private MonumentBlueprintItemResource _resourceTemplate = null!;
    [Authored] private Transform _resourcesRoot = null!;
    [Authored] private ParticleSystem _unlockVFX = null!;

    public MonumentBlueprintDescription Description { get; private set; } = null!;
    public MonumentLink Link { get; private set; } = null!;

    /// <summary>Whether the player has the blueprint of the monument.</summary>
    public bool IsPurchased => GameSaveData.Current.IsProductBlueprintPurchased(Description.BlueprintId);

    public void Initialize(MonumentBlueprintDescription description, MonumentLink link)
    {
        (Description, Link) = (description, link);
        var settings = GameSettings.Instance;
        if (settings.GetProductBoostMonumentVisual(link.MonumentType) is { } look)
        {
            _icon.Sprite = _lockedIcon.Sprite = look.Icon;
            _smallIcon.Sprite = look.SmallIcon;
        }
        if (settings.GetProductBoost(link.MonumentType) is { } gift)
        {
            _name.Key = gift.NameKey;
            _description.Key = gift.DescriptionKey;
            _description.Formatter = (culture, text) => link.IsBuilt ? Format(text) : LocalizationService.Instance.GetLocalizedString("once_built_key", Format(text));

            string Format(string text) => string.Format(CultureInfo.CurrentCulture, text, gift.Boost.ToRoundedString());
        }
        if (description.IsEnoughParts(out var parts))
            _lockedDescription.Key = "monument_parts_complete_key";
        foreach (var part in parts)
            World.Instantiate(_resourceTemplate, _resourcesRoot).Initialize(part.Type, part.Count);
        UpdateState();
    }

    /// <summary>Shows that the player now has the blueprint of the monument.</summary>
    public Sequence AnimatedUpdateState()
    {
        var icon = _icon.Transform;
        var sequence = World.Tweens.Sequence().AppendCallback(_unlockVFX.Play).AppendInterval(Pause)
            .Append(_lockedIcon.FadeTo(0, ColorTime)).Join(_lockedDescriptionGroup.FadeTo(0, ColorTime))
            .AppendCallback(() =>
            {
                UpdateState();
                _descriptionGroup.Alpha = 0;
            })
            .Append(icon.ScaleTo(Swell, BounceTime).SetEase(Ease.OutBack)).Join(_descriptionGroup.FadeTo(1, BounceTime))
            .Append(icon.ScaleTo(1, BounceTime).SetEase(Ease.InBack))
            .AppendInterval(RestTime);
        sequence.SetTarget(this).SetUnscaled();
        return sequence;
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void UpdateState()
    {
        _lockedIcon.SceneObject.SetActive(!IsPurchased);
        _descriptionGroup.SceneObject.SetActive(IsPurchased);
        _lockedDescriptionGroup.SceneObject.SetActive(!IsPurchased);
    }
}
