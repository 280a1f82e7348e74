namespace Tidemark.Game;

/// <summary>Shows what a worker gathers, or that he waits for work.</summary>
public sealed class WorkerControlButton : HoveringOfferButton
{
    [Authored] private Image _icon = null!;
    [Authored] private SceneObject _unemployedIcon = null!;

    public static WorkerControlButton Create(SettlementWorkersHandler house, Transform? anchor)
    {
        var button = WorkerControlButtonFactory.Instance.Create();
        button.Initialize(house, anchor);
        return button;
    }

    public void Initialize(SettlementWorkersHandler house, Transform? anchor)
    {
        var job = house.ActiveResourceCollectorType;
        var isEmployed = job != AIResourceCollectorType.UnemployedCollector;
        _icon.SceneObject.SetActive(isEmployed);
        _unemployedIcon.SetActive(!isEmployed);
        if (isEmployed)
            _icon.Sprite = GameSettings.Instance.GetResourceIcon(house.GetResourceType(job));
        Hover(anchor);
    }
}
