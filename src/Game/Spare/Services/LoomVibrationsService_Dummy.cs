namespace Tidemark.Game;

/// <summary>Stands in for a device that cannot vibrate.</summary>
public sealed class LoomVibrationsService_Dummy : LoomVibrationsService
{
    public override bool IsAnyVibrationAvailable => false;

    public override bool IsVibrationAvailable(VibrationType type) => false;

    protected override void PlayVibrationImpl(VibrationType type) { }
}
