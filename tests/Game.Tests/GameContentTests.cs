namespace Tidemark.Game.Tests;

public sealed class GameContentTests
{
    private static readonly ContentLibrary Content = GameContent.Read();

    [Fact]
    public void AllContentIsSound() => Assert.Empty(Content.Check());

    [Theory]
    [InlineData("TransparentSilhouette")]
    [InlineData("TransparentShiluette")]
    [InlineData("TransparentMaterial")]
    [InlineData("Object_Stroke")]
    public void MaterialsThatCodeAsksForAreThere(string name) => Assert.NotNull(Content.Find<Material>(name));
}
