namespace Tidemark.Game;

/// <summary>A place to dig.</summary>
public sealed class ResourceHole : EmitterZoneElement<ResourceHole, ResourceHoleEmitter>
{
    public ResourceHoleEmitter HoleEmitter => Emitter;

    protected override void OnCreated()
    {
        if (Zone is null)
            Active = true;
    }

    protected override void OnCollected(BaseResourceEmitter emitter) => UseUp(GameSaveData.Current.HoleUpdate);
}
