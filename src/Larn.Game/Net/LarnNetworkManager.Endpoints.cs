/*
 * Gives callers one typed method per server request: it takes the request object and returns an R3
 * Observable of the response type that belongs to it. The methods share ExecRequest and hand the
 * request straight to it, so sending, failures and the moment of sending are settled there.
 * ReceivePresentbox and GetEventItem do one thing more and first clear the shared flag
 * IsTimeOutErr. Nothing here tests a request for null or keeps an order between calls; a caller
 * that needs one call to follow another has to arrange that itself.
 */
using Larn.Protocol.Requests;
using R3;

namespace Larn.Game.Net;

public sealed partial class LarnNetworkManager
{
    /// <summary>
    /// ExecRequest is called without a type argument, and C# does not infer one from the return
    /// type, so the response type follows from the request: InitializeRequest in, Observable of
    /// InitializeResponse out. If a method declares a response that does not belong to its request,
    /// the compiler rejects it, so a wrong pair is found at build time.
    /// </summary>
    public Observable<InitializeResponse> Initialize(InitializeRequest request) => ExecRequest(request);
    public Observable<CreateIdResponse> CreateId(CreateIdRequest request) => ExecRequest(request);
    public Observable<GetMstlistResponse> GetMstlist(GetMstlistRequest request) => ExecRequest(request);
    /// <summary>
    /// The answer reaches the caller through a subscription to the returned Observable. The method
    /// neither subscribes nor catches anything, so an exception that ExecRequest throws directly
    /// comes out of this call, before there is anything to subscribe to.
    /// </summary>
    public Observable<GetUserResponse> GetUser(GetUserRequest request) => ExecRequest(request);
    public Observable<GetUserAllResponse> GetUserAll(GetUserAllRequest request) => ExecRequest(request);
    public Observable<HomeResponse> Home(HomeRequest request) => ExecRequest(request);
    public Observable<DailyResponse> Daily(DailyRequest request) => ExecRequest(request);
    public Observable<GetTutorialResponse> GetTutorial(GetTutorialRequest request) => ExecRequest(request);
    /// <summary>
    /// The six tutorial steps have a request and a response type each, in place of one type with a
    /// step number. Their order is not checked here: a call of step 3 before step 2 is handed to
    /// ExecRequest just the same.
    /// </summary>
    public Observable<UpdateTutorialStep1Response> UpdateTutorialStep1(UpdateTutorialStep1Request request) => ExecRequest(request);
    public Observable<UpdateTutorialStep2Response> UpdateTutorialStep2(UpdateTutorialStep2Request request) => ExecRequest(request);
    public Observable<UpdateTutorialStep3Response> UpdateTutorialStep3(UpdateTutorialStep3Request request) => ExecRequest(request);
    public Observable<UpdateTutorialStep4Response> UpdateTutorialStep4(UpdateTutorialStep4Request request) => ExecRequest(request);
    public Observable<UpdateTutorialStep5Response> UpdateTutorialStep5(UpdateTutorialStep5Request request) => ExecRequest(request);
    public Observable<UpdateTutorialStep6Response> UpdateTutorialStep6(UpdateTutorialStep6Request request) => ExecRequest(request);
    public Observable<GetProfileResponse> GetProfile(GetProfileRequest request) => ExecRequest(request);
    public Observable<GetDeckResponse> GetDeck(GetDeckRequest request) => ExecRequest(request);
    public Observable<UpdateDeckResponse> UpdateDeck(UpdateDeckRequest request) => ExecRequest(request);
    public Observable<GetUnitResponse> GetUnit(GetUnitRequest request) => ExecRequest(request);
    public Observable<SellUnitResponse> SellUnit(SellUnitRequest request) => ExecRequest(request);
    public Observable<MixUnitResponse> MixUnit(MixUnitRequest request) => ExecRequest(request);
    public Observable<ExceedUnitResponse> ExceedUnit(ExceedUnitRequest request) => ExecRequest(request);
    public Observable<EvoUnitResponse> EvoUnit(EvoUnitRequest request) => ExecRequest(request);
    public Observable<FavoriteUnitResponse> FavoriteUnit(FavoriteUnitRequest request) => ExecRequest(request);
    public Observable<PushUnitResponse> PushUnit(PushUnitRequest request) => ExecRequest(request);
    public Observable<GetUnitDictionaryResponse> GetUnitDictionary(GetUnitDictionaryRequest request) => ExecRequest(request);
    public Observable<SetSupporterResponse> SetSupporter(SetSupporterRequest request) => ExecRequest(request);
    /// <summary>
    /// The method spells LevelUp and its protocol types Levelup, so a case-sensitive search for one
    /// misses the other.
    /// </summary>
    public Observable<LevelupSkillResponse> LevelUpSkill(LevelupSkillRequest request) => ExecRequest(request);
    public Observable<GetLiveStatusResponse> GetLiveStatus(GetLiveStatusRequest request) => ExecRequest(request);
    public Observable<GetLiveResponse> GetLive(GetLiveRequest request) => ExecRequest(request);
    public Observable<GetLiveRankingResponse> GetLiveRanking(GetLiveRankingRequest request) => ExecRequest(request);
    /// <summary>
    /// Starting, finishing, continuing and cancelling a live are four independent calls. These
    /// methods don't note that a live is running, so the caller keeps the order, and whatever ties
    /// the calls together has to be in the request objects.
    /// </summary>
    public Observable<StartLiveResponse> StartLive(StartLiveRequest request) => ExecRequest(request);
    public Observable<FinishLiveResponse> FinishLive(FinishLiveRequest request) => ExecRequest(request);
    public Observable<ContinueLiveResponse> ContinueLive(ContinueLiveRequest request) => ExecRequest(request);
    public Observable<CancelLiveResponse> CancelLive(CancelLiveRequest request) => ExecRequest(request);
    public Observable<GetMixMaterialResponse> GetMixMaterial(GetMixMaterialRequest request) => ExecRequest(request);
    public Observable<GetEvoMaterialResponse> GetEvoMaterial(GetEvoMaterialRequest request) => ExecRequest(request);
    public Observable<GetExceedMaterialResponse> GetExceedMaterial(GetExceedMaterialRequest request) => ExecRequest(request);
    public Observable<GetTitleResponse> GetTitle(GetTitleRequest request) => ExecRequest(request);
    public Observable<UpdateTitleResponse> UpdateTitle(UpdateTitleRequest request) => ExecRequest(request);
    public Observable<GetItemResponse> GetItem(GetItemRequest request) => ExecRequest(request);
    public Observable<UseItemResponse> UseItem(UseItemRequest request) => ExecRequest(request);
    public Observable<BuyItemResponse> BuyItem(BuyItemRequest request) => ExecRequest(request);
    public Observable<DoGachaResponse> DoGacha(DoGachaRequest request) => ExecRequest(request);
    public Observable<GetGachaStatusResponse> GetGachaStatus(GetGachaStatusRequest request) => ExecRequest(request);
    public Observable<GetFocusMovieResponse> GetFocusMovie(GetFocusMovieRequest request) => ExecRequest(request);
    public Observable<GetRewardMovieResponse> GetRewardMovie(GetRewardMovieRequest request) => ExecRequest(request);
    public Observable<GetRewardImageResponse> GetRewardImage(GetRewardImageRequest request) => ExecRequest(request);
    public Observable<GetSupporterResponse> GetSupporter(GetSupporterRequest request) => ExecRequest(request);
    public Observable<GetFollowResponse> GetFollow(GetFollowRequest request) => ExecRequest(request);
    public Observable<DoFollowResponse> DoFollow(DoFollowRequest request) => ExecRequest(request);
    public Observable<DeleteFollowResponse> DeleteFollow(DeleteFollowRequest request) => ExecRequest(request);
    public Observable<SearchFollowResponse> SearchFollow(SearchFollowRequest request) => ExecRequest(request);
    /// <summary>
    /// Leaves IsTimeOutErr as it is, and so does GetPresentbox: counting or listing presents does
    /// not clear the flag, receiving them does.
    /// </summary>
    public Observable<CountPresentboxResponse> CountPresentbox(CountPresentboxRequest request) => ExecRequest(request);
    public Observable<GetPresentboxResponse> GetPresentbox(GetPresentboxRequest request) => ExecRequest(request);

    /// <summary>
    /// The flag is cleared by the call itself, not by a subscription, so it is reset even if the
    /// returned Observable is never used. NetworkClient.Send does the same to its own flag of this
    /// name for the same two request types; whoever changes which requests clear it should look at
    /// both places.
    /// </summary>
    public Observable<ReceivePresentboxResponse> ReceivePresentbox(ReceivePresentboxRequest request)
    {
        // Has to come before ExecRequest: placed after it, the reset could wipe out a time-out
        // noted for this very request. In this order a flag left true by an earlier request is
        // false when this one starts.
        IsTimeOutErr = false;
        // If this throws, the flag stays cleared, as nothing here puts the earlier value back.
        return ExecRequest(request);
    }

    public Observable<ExpandUnitResponse> ExpandUnit(ExpandUnitRequest request) => ExecRequest(request);
    public Observable<GetPaymentResponse> GetPayment(GetPaymentRequest request) => ExecRequest(request);
    /// <summary>
    /// Not chained to CheckPayment: neither method calls the other, so a caller that wants both
    /// combines the two Observables itself.
    /// </summary>
    public Observable<DoPaymentResponse> DoPayment(DoPaymentRequest request) => ExecRequest(request);
    public Observable<CheckPaymentResponse> CheckPayment(CheckPaymentRequest request) => ExecRequest(request);
    /// <summary>
    /// The method name adds Payment to that of its types, which are RecoverLpRequest and
    /// RecoverLpResponse.
    /// </summary>
    public Observable<RecoverLpResponse> RecoverLpPayment(RecoverLpRequest request) => ExecRequest(request);
    public Observable<GetPopupResponse> GetPopup(GetPopupRequest request) => ExecRequest(request);
    public Observable<SetPopupResponse> SetPopup(SetPopupRequest request) => ExecRequest(request);
    public Observable<UpdateIntroductionResponse> UpdateIntroduction(UpdateIntroductionRequest request) => ExecRequest(request);
    public Observable<UpdateNicknameResponse> UpdateNickname(UpdateNicknameRequest request) => ExecRequest(request);
    public Observable<GetBirthdayResponse> GetBirthday(GetBirthdayRequest request) => ExecRequest(request);
    public Observable<SetBirthdayResponse> SetBirthday(SetBirthdayRequest request) => ExecRequest(request);
    public Observable<AuthOrvikResponse> AuthOrvik(AuthOrvikRequest request) => ExecRequest(request);
    public Observable<DeleteOrvikResponse> DeleteOrvik(DeleteOrvikRequest request) => ExecRequest(request);
    public Observable<DoModelChangeResponse> DoModelChange(DoModelChangeRequest request) => ExecRequest(request);
    /// <summary>
    /// Main missions have just this Get method, while general, daily, weekly and special missions
    /// have a Get and a Receive each, with separate types per kind.
    /// </summary>
    public Observable<GetMainMissionResponse> GetMainMission(GetMainMissionRequest request) => ExecRequest(request);
    public Observable<GetGeneralMissionResponse> GetGeneralMission(GetGeneralMissionRequest request) => ExecRequest(request);
    public Observable<ReceiveGeneralMissionResponse> ReceiveGeneralMission(ReceiveGeneralMissionRequest request) => ExecRequest(request);
    public Observable<GetDailyMissionResponse> GetDailyMission(GetDailyMissionRequest request) => ExecRequest(request);
    public Observable<ReceiveDailyMissionResponse> ReceiveDailyMission(ReceiveDailyMissionRequest request) => ExecRequest(request);
    public Observable<GetWeeklyMissionResponse> GetWeeklyMission(GetWeeklyMissionRequest request) => ExecRequest(request);
    public Observable<ReceiveWeeklyMissionResponse> ReceiveWeeklyMission(ReceiveWeeklyMissionRequest request) => ExecRequest(request);
    public Observable<GetSpecialMissionResponse> GetSpecialMission(GetSpecialMissionRequest request) => ExecRequest(request);
    public Observable<ReceiveSpecialMissionResponse> ReceiveSpecialMission(ReceiveSpecialMissionRequest request) => ExecRequest(request);
    public Observable<DoExchangeResponse> DoExchange(DoExchangeRequest request) => ExecRequest(request);
    public Observable<GetExchangeResponse> GetExchange(GetExchangeRequest request) => ExecRequest(request);
    public Observable<GetEventDataResponse> GetEventData(GetEventDataRequest request) => ExecRequest(request);
    public Observable<GetEventRankingResponse> GetEventRanking(GetEventRankingRequest request) => ExecRequest(request);
    public Observable<GetEventPointRewardResponse> GetEventPointReward(GetEventPointRewardRequest request) => ExecRequest(request);
    public Observable<GetAllMissionResponse> GetAllMission(GetAllMissionRequest request) => ExecRequest(request);
    public Observable<GetOtherMovieResponse> GetOtherMovie(GetOtherMovieRequest request) => ExecRequest(request);
    public Observable<GetPaidRestrictionResponse> GetPaidRestriction(GetPaidRestrictionRequest request) => ExecRequest(request);
    public Observable<SetEventMailResponse> SetEventMail(SetEventMailRequest request) => ExecRequest(request);
    public Observable<GetEventMailResponse> GetEventMail(GetEventMailRequest request) => ExecRequest(request);
    public Observable<SetEventPushUnitResponse> SetEventPushUnit(SetEventPushUnitRequest request) => ExecRequest(request);
    /// <summary>
    /// Ticket exchange, DoExchange and DoEventExchange are three separate requests with their own
    /// types, so the caller picks the kind of exchange by the method and not by a field.
    /// </summary>
    public Observable<DoGachaExchangeTicketResponse> DoGachaExchangeTicket(DoGachaExchangeTicketRequest request) => ExecRequest(request);
    public Observable<GetEventExchangeResponse> GetEventExchange(GetEventExchangeRequest request) => ExecRequest(request);
    public Observable<DoEventExchangeResponse> DoEventExchange(DoEventExchangeRequest request) => ExecRequest(request);
    public Observable<DoEventEntryResponse> DoEventEntry(DoEventEntryRequest request) => ExecRequest(request);
    public Observable<ReceiveAllMissionResponse> ReceiveAllMission(ReceiveAllMissionRequest request) => ExecRequest(request);
    public Observable<GetItemShopResponse> GetItemShop(GetItemShopRequest request) => ExecRequest(request);
    public Observable<BuyItemShopResponse> BuyItemShop(BuyItemShopRequest request) => ExecRequest(request);

    /// <summary>
    /// Of the three methods for event items this one alone clears IsTimeOutErr. After an earlier
    /// time-out, a caller that uses just GetEventItemStatus or UseEventItem does not get the flag
    /// reset by them.
    /// </summary>
    public Observable<GetEventItemResponse> GetEventItem(GetEventItemRequest request)
    {
        // Cleared on every call, ahead of ExecRequest for the same reason as in ReceivePresentbox.
        // NetworkClient.Send differs in one case: when it can return a kept answer from its cache,
        // it does so before reaching its reset, and its flag stays as it was.
        IsTimeOutErr = false;
        return ExecRequest(request);
    }

    public Observable<UseEventItemResponse> UseEventItem(UseEventItemRequest request) => ExecRequest(request);
    public Observable<GetEventItemStatusResponse> GetEventItemStatus(GetEventItemStatusRequest request) => ExecRequest(request);
    /// <summary>
    /// A further request needs its two protocol types and one line of this form. A block body is
    /// needed when state such as IsTimeOutErr must change first.
    /// </summary>
    public Observable<UseRequestTicketResponse> UseRequestTicket(UseRequestTicketRequest request) => ExecRequest(request);
}
