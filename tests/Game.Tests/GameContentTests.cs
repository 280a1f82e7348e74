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
        const string Ending = ".prefab.yaml";
        var loose =
            from file in Content.ReadFiles()
            where file.Path.EndsWith(Ending, StringComparison.Ordinal)
            from source in Content.FindPrefab(Path.GetFileName(file.Path)[..^Ending.Length])!.GetComponentsInChildren<AudioSource>(includeInactive: true)
            where source.Output is null && source.GetComponent<CharacterAudioEmitter>() is null
            select file.Path;
        Assert.Empty(loose);
    }

    [Fact]
    public void EveryEffectThatCodeMayLetOffIsThere() =>
        Assert.All(System.Enum.GetNames<CustomVfxType>().SkipLast(1), name => Assert.NotNull(Content.Find<ParticleEffect>(name)));
}
