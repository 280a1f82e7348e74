namespace Tidemark.Game;

public static class FpsMeterOverlayExtensions
{
    /// <summary>Adds the meter. Its defaults can be set until the console is initialised.</summary>
    public static FpsMeterOverlay AddFpsMeterOverlay(this IDevConsoleDesigner designer)
    {
        var meter = InternalResources.CreateFromResource<FpsMeterOverlay>("FpsMeter/FpsMeterOverlay");
        designer.Overlay?.AddWidget(meter);
        designer.AddInitializeAction(meter.Init);
        return meter;
    }
}
