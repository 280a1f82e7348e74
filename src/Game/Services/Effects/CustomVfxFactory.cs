namespace Tidemark.Game;

/// <summary>Hands out the effects of the game. Only an effect with a sound needs an entry in the factory's prefab.</summary>
public sealed class CustomVfxFactory : TypedFactory<CustomVfxFactory, CustomVfx, CustomVfxType>
{
    protected override CustomVfx? MakeTemplate(CustomVfxType type)
    {
        if (World.Content.Find<ParticleEffect>($"{type}") is not { } effect)
            return null;
        var place = World.CreateObject($"{type}", Shelf);
        place.AddComponent<ParticleSystem>(system => system.Effect = effect);
        var template = place.AddComponent<CustomVfx>();
        template.ServeAs(type);
        return template;
    }
}
