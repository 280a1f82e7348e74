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
        var loose =
            from file in Content.ReadFiles()
            from source in SourcesOf(file.Path)
            where source.Output is null && source.GetComponent<CharacterAudioEmitter>() is null
            select file.Path;
        Assert.Empty(loose);

        static IEnumerable<AudioSource> SourcesOf(string path)
        {
            try
            {
                return Path.GetFileName(path).Split('.') is [var name, "prefab", _] ? Content.FindPrefab(name)!.GetComponentsInChildren<AudioSource>(includeInactive: true) : [];
            }
            catch (ContentException)
            {
                // Half a prefab, which others complete.
                return [];
            }
        }
    }

    [Fact]
    public void EveryEffectThatCodeMayLetOffIsThere() =>
        Assert.All(System.Enum.GetNames<CustomVfxType>().SkipLast(1), name => Assert.NotNull(Content.Find<ParticleEffect>(name)));
}
