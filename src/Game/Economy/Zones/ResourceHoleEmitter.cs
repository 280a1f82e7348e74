using System.Numerics;

namespace Tidemark.Game;

/// <summary>Soft sand that hides something.</summary>
public sealed class ResourceHoleEmitter : BaseResourceEmitter
{
    public override ResourceEmitterSettings ResourceEmitterSettings => field ??=
        ResourceEmitterSettings.Create(ResourceType.None, GameSettings.Instance.HoleRespawnTime, collectOnSite: true);

    public override List<IBaseResource> DropContents(Vector3 position, int count, string placement, ResourceCollector? collector)
    {
        AdsService.Instance?.ShowInterstitial("ad_interstitial_dig_out_hole", null);
        GameSaveData.Current.CollectedHoleCount++;
        return FossilResourceHoleDropController.Instance?.DropContents(position, placement) ?? [];
    }
}
