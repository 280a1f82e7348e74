namespace Tidemark.Game;

/// <summary>Hovers over a boat and lets the player come aboard.</summary>
public sealed class GetOnBoatButton : HoveringButton
{
    [Authored] private LoomButton _button = null!;

    private GetOnBoatHandler? _handler;

    protected override bool IsRefuge => true;

    public static GetOnBoatButton Create(GetOnBoatHandler handler, Transform anchor)
    {
        var button = GetOnBoatButtonFactory.Instance.Create();
        button.Initialize(handler, anchor);
        return button;
    }

    public void Initialize(GetOnBoatHandler handler, Transform anchor)
    {
        _handler = handler;
        Hover(anchor);
    }

    public void GetOnBoat() => _handler?.GetOnBoat();

    protected override void OnCreated() => _button.OnClick += GetOnBoat;
}
