namespace Tidemark.Game;

/// <summary>Tells where a rare resource can be had, and asks whether the player wants to see the place.</summary>
public sealed class ResourcesHintScreen : PopupScreen<ResourcesHintScreen, ResourcesHintScreen.Input, ResourcesHintScreen.Result>
{
    [Authored] private Image _resourceIcon = null!;
    [Authored] private LocalizedTextModule _title = null!;
    [Authored] private Image _storeOfferIcon = null!;
    [Authored] private SceneObject _portalRoot = null!;
    [Authored] private LoomButton _portalButton = null!;
    [Authored] private SceneObject _storeRoot = null!;
    [Authored] private LoomButton _storeButton = null!;
    [Authored] private SceneObject _lighthouseRoot = null!;
    [Authored] private LoomButton _lighthouseButton = null!;
    [Authored] private Sprite _scrollsSprite = null!;
    [Authored] private Sprite _gemsSprite = null!;

    public enum HintResult
    {
        Cancel = 0,
        ShowPortal = 1,
        ShowStore = 2,
        ShowLighthouse = 3,
    }

    public sealed record Input(ResourceType Resource, bool ShowStore);

    public sealed record Result(HintResult HintResult);

    protected override void OnLoaded(Input parameters)
    {
        var resource = parameters.Resource;
        var shown = resource is ResourceType.Map or ResourceType.Scroll ? resource : ResourceType.Gold;
        if (GameSettings.Instance.GetResourceIcon(shown) is { } icon)
            _resourceIcon.Sprite = icon;
        _title.Key = shown switch
        {
            ResourceType.Map => "maps_hint_key",
            ResourceType.Scroll => "scrolls_hint_key",
            _ => "gems_hint_key",
        };
        _storeOfferIcon.Sprite = shown == ResourceType.Scroll ? _scrollsSprite : _gemsSprite;
        _storeRoot.SetActive(parameters.ShowStore);
        _portalRoot.SetActive(resource is ResourceType.Scroll or ResourceType.Gold);
        _lighthouseRoot.SetActive(resource == ResourceType.Map);
        _storeButton.OnClick += () => Choose(HintResult.ShowStore);
        _portalButton.OnClick += () => Choose(HintResult.ShowPortal);
        _lighthouseButton.OnClick += () => Choose(HintResult.ShowLighthouse);
        base.OnLoaded(parameters);
    }

    private void Choose(HintResult result) => Close(new Result(result));
}
