using System.Numerics;

namespace Tidemark.Game;

/// <summary>Explains a screen the first times it opens, until the player says that he has understood.</summary>
public abstract class ScreenTutorialPopupBase : Component
{
    private const float ShowTime = 0.15f;                   // seconds

    [Authored] private Group _card = null!;
    [Authored] private Text _description = null!;
    [Authored(Names = typeof(TextNames))] private string _titleKey = "";
    [Authored(Names = typeof(TextNames))] private string _descriptionKey = "";
    [Authored] private LoomButton _button = null!;
    [Authored] private Graphic? _shade;
    [Authored] private Group? _page;                        // the page that the card explains; hidden until the player has understood

    private Color _shadeColor;

    /// <summary>Whether the player still needs the explanation.</summary>
    protected abstract bool IsTutorialActive { get; set; }

    protected override void OnCreated()
    {
        var (title, description) = (GetText(_titleKey), GetText(_descriptionKey));
        _description.Value = $"{title}{(title.Length > 0 && description.Length > 0 ? "\n" : "")}<b>{description}</b>";
        _button.OnClick += Confirm;
        _button.IsInteractable = false;
        (_card.Alpha, _card.Transform.LocalScale) = (0, Vector3.Zero);
        if (_shade is not null)
            (_shadeColor, _shade.Color) = (_shade.Color, _shade.Color.WithAlpha(0));
        if (IsTutorialActive)
        {
            _page?.Alpha = 0;
            Show();
        }
        else
            SetActive(false);
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private static string GetText(string key) => string.IsNullOrWhiteSpace(key) ? "" : LocalizationService.Instance.GetLocalizedString(key);

    private void Show()
    {
        var sequence = World.Tweens.Sequence().AppendInterval(ShowTime).AppendPop(_card, 1, ShowTime, Ease.OutBack);
        Join(sequence, _shadeColor.A, Ease.OutBack);
        sequence.AppendCallback(() => _button.IsInteractable = true).SetId(this).SetUnscaled();
    }

    private void Confirm()
    {
        IsTutorialActive = false;
        TutorialController.Instance?.HideAll();
        _button.IsInteractable = false;
        World.Tweens.Kill(this);
        var sequence = World.Tweens.Sequence().AppendPop(_card, 0, ShowTime, Ease.InBack);
        Join(sequence, 0, Ease.InBack);
        if (_page is not null)
            sequence.Append(_page.FadeTo(1, ShowTime));
        sequence.AppendCallback(() => SetActive(false)).SetId(this).SetUnscaled();
    }

    private void Join(Sequence sequence, float alpha, Ease ease)
    {
        if (_shade is not null)
            sequence.Join(_shade.FadeTo(alpha, ShowTime).SetEase(ease));
    }

    private void SetActive(bool isActive)
    {
        _card.SceneObject.SetActive(isActive);
        _shade?.SceneObject.SetActive(isActive);
    }
}
