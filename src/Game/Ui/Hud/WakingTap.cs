namespace Tidemark.Game;

/// <summary>A tap here shows a hidden <see cref="RestingWidget"/> for a while. This is not a button, because the <see cref="FocusFrame"/> would then stop here, too.</summary>
public sealed class WakingTap : Component, IPointerDown
{
    [Authored(IsMain = true)] private RestingWidget _resting = null!;

    public void OnPointerDown(PointerEvent pointer) => _resting.Wake();
}
