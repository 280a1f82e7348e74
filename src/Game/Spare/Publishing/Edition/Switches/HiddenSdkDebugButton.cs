namespace Tidemark.Game.Edition;

/// <summary>Opens the publisher's dialog for testers.</summary>
public sealed class HiddenSdkDebugButton : HiddenTapButton
{
    private const int RequiredTapCount = 10;
    private const float ResetTime = 1;                  // seconds

    protected override int Taps => RequiredTapCount;
    protected override float Pause => ResetTime;

    protected override void OpenDialog() => Tessel.Current.Core.ShowDebugDialog();
}
