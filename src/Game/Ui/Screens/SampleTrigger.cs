namespace Tidemark.Game;

/// <summary>A place in a test level that opens one of the <see cref="ScreenSamples"/>.</summary>
public sealed class SampleTrigger : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private string _sample = "";         // such as Fail
    [Authored] private Text _sign = null!;

    protected override void OnCreated() => _sign.Value = _sample;

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (Eye.IsFree(Attention.Screen))
            ScreenSamples.Find(_sample).Open();
    }
}
