using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Lets the device vibrate. The device takes only a duration, so the strength in the presets is not used.</summary>
public sealed class LoomVibrationsService_Android : LoomVibrationsService
{
    public override bool IsAnyVibrationAvailable => true;

    public override bool IsVibrationAvailable(VibrationType type) => true;

    protected override void PlayVibrationImpl(VibrationType type)
    {
        if (FindPreset(type) is { } preset)
            GameCtrl.inst.PlayVibration(preset.Duration);
        else
            Log.Error($"Internal error. Vibration type '{type}' is not implemented.");
    }

    private static AndroidVibrationPreset? FindPreset(VibrationType type) => type switch
    {
        VibrationType.Pop or VibrationType.Peek => new(15, 10, true),
        VibrationType.NotificationError or VibrationType.NotificationSuccess or VibrationType.NotificationWarning => new(15, 20, true),
        VibrationType.ImpactSoft => new(15, 40, true),
        VibrationType.ImpactLight => new(10, 40, true),
        VibrationType.ImpactMedium => new(15, 100, false),
        VibrationType.ImpactHeavy => new(35, 200, false),
        VibrationType.Selection => new(10, 20, true),
        VibrationType.Failed => new(150, 70, false),
        VibrationType.Cancel => new(50, 70, false),
        VibrationType.TryAgain or VibrationType.Standard or VibrationType.Alert => new(150, 50, false),
        _ => null,
    };
}
