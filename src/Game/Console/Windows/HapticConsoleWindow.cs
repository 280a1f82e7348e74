namespace Tidemark.Game;

/// <summary>Changes how long after a sound the device vibrates. The last switch has no effect.</summary>
public sealed class HapticConsoleWindow : CustomConsoleWindow
{
    public HapticConsoleWindow()
    {
        Caption = "Haptic";
        this.AddFloatSliderProperty("Delay").SetValue(0)
            .AddValueChangedHandler(static slider => FeedbackPace.Current.GlobalDelay = MathF.Truncate(slider.Value * 1000) / 1000);
        this.AddToggleProperty("Force Global Delay").AddValueChangedHandler(static toggle => FeedbackPace.Current.ForceGlobalDelay = toggle.Value);
        this.AddToggleProperty("Use LQ Haptic (vibro)").AddValueChangedHandler(static toggle => FeedbackPace.Current.ForceLowQuality = toggle.Value);
    }
}
