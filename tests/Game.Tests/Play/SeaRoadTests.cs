using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class SeaRoadTests(ITestOutputHelper output) : RestartedRoad(output)
{
    [Theory]
    [InlineData("Dynamic-PurchaseCell-Cell_11", 3)]
    [InlineData("Dynamic-PurchaseCell-Cell_10", 5)]
    public void APlayerComesToARodAChartAndAShip(string mission, int count) => Play(mission, count);
}
