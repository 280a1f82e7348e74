namespace Tidemark.Game;

/// <summary>The device that the haptic service shakes.</summary>
public interface IHapticServiceModule
{
    bool IsEnabled { get; set; }

    void DoFeedback(HapticFeedbackType type);
}
