using System.Numerics;

namespace Tidemark.Game;

/// <summary>Celebrates what was bought on a <see cref="TrackScreen{TScreen, TParameters, TItem}"/>.</summary>
public sealed class ResearchLabBlueprintPurchasingPreview : Component
{
    private const float TransitionTime = 0.15f;             // seconds
    private const float ShowTime = 2.15f;                   // seconds
    private const float ShadeAlpha = 0.392f;

    [Authored] private Graphic _shade = null!;
    [Authored] private Group _canvasGroup = null!;
    [Authored] private Image _icon = null!;
    [Authored] private LocalizedTextModule _description = null!;
    [Authored] private ParticleSystem _vfx = null!;

    /// <param name="key">The text key of the name. If it is empty, the last name stays.</param>
    public void Configure(Sprite? icon, string key)
    {
        _icon.Sprite = icon;
        if (key.Length > 0)
            _description.Key = key;
    }

    public Sequence Show()
    {
        var sequence = World.Tweens.Sequence().AppendCallback(Begin).AppendInterval(TransitionTime)
            .AppendPop(_canvasGroup, 1, TransitionTime, Ease.OutBack).Join(_shade.FadeTo(ShadeAlpha, TransitionTime))
            .AppendInterval(ShowTime)
            .AppendPop(_canvasGroup, 0, TransitionTime, Ease.InBack).Join(_shade.FadeTo(0, TransitionTime))
            .AppendCallback(() => SceneObject.SetActive(false));
        sequence.SetId(this);
        return sequence;
    }

    private void Begin()
    {
        _shade.Color = _shade.Color.WithAlpha(0);
        (_canvasGroup.Alpha, _canvasGroup.Transform.LocalScale) = (0, Vector3.Zero);
        SceneObject.SetActive(true);
        _vfx.Play();
    }
}
