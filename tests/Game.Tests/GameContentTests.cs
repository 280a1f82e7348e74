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

    [Fact]
    public void NothingSoundsPastTheSwitchesOfTheSettings()
    {
        using var level = new PlayedLevel();
        var loose = level.World.FindAll<AudioSource>(includeInactive: true)
            .Where(source => source.Output is null && source.GetComponent<CharacterAudioEmitter>() is null)
            .Select(source => source.SceneObject.Path);
        Assert.Empty(loose);
    }

    [Fact]
    public void EveryEffectThatCodeMayLetOffIsThere() =>
        Assert.All(System.Enum.GetNames<CustomVfxType>().SkipLast(1), name => Assert.NotNull(Content.Find<ParticleEffect>(name)));
}
