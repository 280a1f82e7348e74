namespace Tidemark.Game;

/// <summary>Brings out a resting widget when the player taps here. This is no button, or the frame that keys move would stop here.</summary>
public sealed class WakingTap : Component, IPointerDown
{
    [Authored(IsMain = true)] private RestingWidget _resting = null!;

    public void OnPointerDown(PointerEvent pointer) => _resting.Wake();
}
