namespace Tidemark.Game;

/// <summary>Shows things such as smoke only while the factory on the same object works.</summary>
public sealed class AnimationObjectsFactoryToggle : Component
{
    [Authored(IsMain = true)] private List<SceneObject> _animationToggleObjects = [];

    private BaseProcessingFactory? _factory;

    protected override void OnEnabled()
    {
        _factory = GetComponent<BaseProcessingFactory>();
        _factory?.OnStartProcess += Show;
        _factory?.OnFinishedProcess += Hide;
        Hide();
    }

    protected override void OnDisabled()
    {
        _factory?.OnStartProcess -= Show;
        _factory?.OnFinishedProcess -= Hide;
    }

    private void Show() => _animationToggleObjects.ForEach(static thing => thing.SetActive(true));
    private void Hide() => _animationToggleObjects.ForEach(static thing => thing.SetActive(false));
}
