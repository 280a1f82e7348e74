namespace Tidemark.Game.Tests;

public sealed class GameContentTests
{
    private static readonly ContentLibrary Content = GameContent.Read();

    [Fact]
    public void AllContentIsSound() => Assert.Empty(Content.Check());

    [Fact]
    public void NamesThatCodeComposesAreCheckedToo()
    {
        var content = GameContent.With(("Bad.prefab.yaml", """
            prefab: SitePad
            LimitedResourceReceiver: { productId: Hause }
            /Palm: { ResourceEmitter: { type: Sheep, vfxType: FxLeafs } }
            /Dynamic-CollectResource-Sheep-5: { active: false }
            """));
        Assert.Equal(
            [
                "Bad.prefab.yaml(2,39): There is no product 'Hause'. Did you mean 'House'?",
                "Bad.prefab.yaml(3,35): Sheep grows here, so its line in the settings 'Goods' needs a reviveTime and a counter.",
                "Bad.prefab.yaml(3,51): There is no effect 'FxLeafs'. Did you mean 'FxLeaves'?",
                "Bad.prefab.yaml(4,26): A mission that asks for Sheep needs the text 'collect_sheep_key'.",
            ], content.Check().Select(error => error.ToString()));
    }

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
        Assert.All(typeof(CustomVfxType).GetProperties().Where(effect => effect.Name.StartsWith("Fx")), effect => Assert.NotNull(Content.Find<ParticleEffect>(effect.Name)));
}
