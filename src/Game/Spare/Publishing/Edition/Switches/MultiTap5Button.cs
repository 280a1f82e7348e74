namespace Tidemark.Game.Edition;

/// <summary>Opens the device's dialog for testers.</summary>
public sealed class MultiTap5Button : HiddenTapButton
{
    [Authored] private int _requiredTapCount = 8;
    [Authored] private float _resetTime = 1;            // seconds

    protected override int Taps => _requiredTapCount;
    protected override float Pause => _resetTime;

    protected override void OpenDialog() => Tessel.Current.Tool.CallActivity("screenDebugDialog");
}
