namespace Tidemark.Game;

/// <summary>The layers in which the game starts, from the highest number to the lowest.</summary>
public enum AppHostLayer
{
    Application = 0,
    CommonServices = 10,
    CommonServiceModules = 20,
    Environment = 50,
    Core = 1000,
}
